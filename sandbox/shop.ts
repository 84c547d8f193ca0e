import { Agency } from './agency'
import { firstCards } from './giftCards'
import { findGoods } from './goods'
import { Members, type Member } from './members'
import { PayCodes } from './payCodes'
import { firstPosts } from './posts'
import { RedEnvelope } from './redEnvelope'
import { Reservations } from './reservations'
import { topics } from './seed/community'
import { evaluationsOf, type Evaluation } from './seed/evaluations'

/** What can go wrong with an endpoint: a late answer, an HTTP error, another result code, or a text that is no answer. */
interface Trouble { delay?: number, status?: number, code?: string, message?: string, text?: string }

/** A member asks friends to help with a coupon. */
export interface Fission { sendId: number, userId: string, friends: { assistId: string, assistPic: string }[], since: number }

/** The demo shop's state: it starts from the seed and stays what the shopper makes of it until the server stops. */
export class Shop {
  /** What members have sent in: pictures and videos. */
  uploads: { type: string, content: Buffer }[] = []
  members = new Members()
  agency = new Agency()
  posts = firstPosts()
  topics = [...topics]
  reservations = new Reservations()
  redEnvelopes = [new RedEnvelope(88, '春茶开园红包', [688, 236, 888, 520, 166, 66])]
  /** Who won something here, the newest first. */
  winners: { mobile: string, prizeValue: string, createTime: number }[] = []
  /** The id of the prize that every draw gives; by chance when not set. */
  nextPrize?: number
  /** Who was told to have brought whom, and with which goods. */
  sharings: Record<string, string>[] = []
  /** Versions of the app that are newer than the shopper's. */
  appVersions: { appFileUrl: string, appDesc: string, pushType: string }[] = []

  /** The newest first. */
  fissions: Fission[] = []

  private evaluations = new Map<number, Evaluation[]>()
  /** Payments that an app is making, by the key in the order it got. `part` comes from the member's account. */
  payments = new Map<string, { member: Member, orderId: string, payTypeName: string, part: number }>()
  payCodes = new PayCodes()
  giftCards = firstCards()

  /** What becomes of every answer, if anything: whoever tests the app with an odd gateway sets it. */
  distort?: (answer: object) => Trouble

  private troubles = new Map<string, { trouble: Trouble, times: number }>()

  evaluationsOf(id: string | number): Evaluation[] {
    const item = findGoods(id)
    if (item && !this.evaluations.has(item.id)) this.evaluations.set(item.id, evaluationsOf(item))
    return item ? this.evaluations.get(item.id)! : []
  }

  evaluation = (id: unknown) => [...this.evaluations.values()].flat().find(evaluation => evaluation.id === Number(id))

  /** Gives an endpoint trouble, as `'GET /api/shop/cartList4'` names it in its file, for the next calls or until `{}` ends it. */
  trouble(endpoint: string, trouble: Trouble, times = Infinity) {
    this.troubles.set(endpoint, { trouble, times })
  }

  takeTrouble(endpoint: string): Trouble {
    const entry = this.troubles.get(endpoint)
    return entry && entry.times-- > 0 ? entry.trouble : {}
  }
}
