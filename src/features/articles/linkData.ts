import type { ConfiguredLink } from '@/builder/links'
import { escape2Html } from '@/lib/text'

/** What a link in an article leads to: a merchant's link, written as JSON and encoded for markup; or else an address. */
export function readLinkData(data: string): ConfiguredLink | string {
  let text = escape2Html(data)
  try {
    text = decodeURIComponent(text)
    return JSON.parse(text)
  } catch {
    console.warn('文章链接JSON解析错误', text)
    return text
  }
}
