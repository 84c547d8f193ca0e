import { expect, test, vi } from 'vitest'
import { useLoaded } from './loaded'

test('a failed call says why and can be made again; the last answer stays meanwhile', async () => {
  const fetch = vi.fn().mockRejectedValueOnce({ ok: false, message: '网络请求失败' }).mockResolvedValueOnce('a').mockRejectedValueOnce({ ok: false, message: '' })
  const loaded = useLoaded<string>(fetch)
  await vi.waitFor(() => expect(loaded.problem).toBe('网络请求失败'))
  await loaded.load()
  expect(loaded).toMatchObject({ data: 'a', problem: undefined })
  await loaded.load()
  expect(loaded).toMatchObject({ data: 'a', problem: '没有加载成功' })
})

test('an older answer does not take the place of a newer one', async () => {
  const answers: ((answer: string) => void)[] = []
  const loaded = useLoaded(() => new Promise<string>(resolve => answers.push(resolve)))
  const second = loaded.load()
  answers[1]!('new')
  await second
  answers[0]!('old')
  await Promise.resolve()
  expect(loaded.data).toBe('new')
})
