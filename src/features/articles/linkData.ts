import { Link } from '@/lib/link'
import { escape2Html } from '@/lib/text'
import { decoded } from '@/navigation'

/** Links in articles are encoded for markup. */
export const readLinkData = (data: string) => Link(decoded(escape2Html(data)))
