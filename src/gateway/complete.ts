import { isRecord } from '@/lib/json'

/** An answer with what it should hold laid under what it does; `[shape]` stands for a list whose every row has that shape. */
export function complete<T>(answer: T, shape: unknown): T {
  if (Array.isArray(shape)) {
    const list = answer ?? []
    return (Array.isArray(list) && shape.length ? list.map(row => complete(row, shape[0])) : list) as T
  }
  if (!isRecord(shape) || !isRecord(answer ?? {})) return answer ?? shape as T
  const held = (answer ?? {}) as Record<string, unknown>
  return { ...held, ...Object.fromEntries(Object.entries(shape).map(([name, own]) => [name, complete(held[name], own)])) } as T
}
