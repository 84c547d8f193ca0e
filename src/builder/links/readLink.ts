import { isRecord, unpack } from '@/lib/json'
import { asIs, hold } from '@/lib/shape'
import type { ConfiguredLink } from './configuredLink'

/** A shape for links in answers. One whose fields are all empty is none. */
export function readLink(value: unknown): string | ConfiguredLink | undefined {
  const link = unpack(value) ?? value
  if (!isRecord(link)) return link ? String(link) : undefined
  const { definedUrl, callBackData } = hold({ definedUrl: '', callBackData: [asIs] }, link)
  return definedUrl || callBackData.length ? link : undefined
}
