import { firstPosts } from './community'
import { Members } from './members'

/** What can go wrong with an endpoint: a late answer, an HTTP error, another result code, or a text that is no answer. */
export interface Trouble { delay?: number, status?: number, code?: string, message?: string, text?: string }

/** The demo shop's state: it starts from the seed and stays what the shopper makes of it until the server stops. */
export class Shop {
  /** What members have sent in: pictures and videos. */
  uploads: { type: string, content: Buffer }[] = []
  members = new Members()
  posts = firstPosts()
  /** Who was told to have brought whom, and with which goods. */
  sharings: Record<string, string>[] = []
  /** Versions of the app that are newer than the shopper's. */
  appVersions: { appFileUrl: string, appDesc: string, pushType: string }[] = []

  private troubles = new Map<string, { trouble: Trouble, times: number }>()

  /** Gives an endpoint trouble, as `'GET /api/shop/cartList4'` names it in its file, for the next calls or until `{}` ends it. */
  trouble(endpoint: string, trouble: Trouble, times = Infinity) {
    this.troubles.set(endpoint, { trouble, times })
  }

  takeTrouble(endpoint: string): Trouble {
    const entry = this.troubles.get(endpoint)
    return entry && entry.times-- > 0 ? entry.trouble : {}
  }
}
