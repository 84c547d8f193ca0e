/*
 * Keeps who has opened a red envelope and for how much. The number of claims is also the place in
 * `shares` of the next one, so `open` asks `stateFor` first, then adds its claim before it books
 * the amount. `log` reads the same claims, newest first.
 */
import { book } from './accounts'
import type { Member } from './members'
import { moment } from './time'

interface Claim { userId: string, userHeadImgUrl: string, userName: string, receiveTime: string, receiveAmount: number }

const ago = (minutes: number) => moment(Date.now() - minutes * 60_000)

/** Money in bags that members open once each; some came before the shopper. */
export class RedEnvelope {
  private claims: Claim[] = [
    { userId: '70001', userHeadImgUrl: '/static/avatar/3.webp', userName: '山里的阿青', receiveTime: ago(42), receiveAmount: 688 },
    { userId: '70002', userHeadImgUrl: '/static/avatar/6.webp', userName: '老周', receiveTime: ago(15), receiveAmount: 236 },
  ]

  constructor(readonly id: number, readonly name: string, readonly shares: number[]) {}

  get detail() {
    const amount = this.shares.reduce((sum, share) => sum + share, 0)
    return { id: this.id, name: this.name, type: 2, count: this.shares.length, amount, shareTitle: '山野集请你拆红包' }
  }

  /** The member's part: still to open, opened, or too late. */
  stateFor({ userId }: Member) {
    const own = this.claims.find(claim => claim.userId === userId)
    // An own claim counts first, so whoever took the last share still gets 2, not 3. With three
    // shares, the two claims from the start leave one to open.
    const result = own ? 2 : this.claims.length < this.shares.length ? 1 : 3
    return { result, money: ((own?.receiveAmount ?? 0) / 100).toFixed(2), shareTitle: this.detail.shareTitle }
  }

  open(member: Member) {
    const before = this.stateFor(member)
    if (before.result !== 1) return before
    const receiveAmount = this.shares[this.claims.length]!
    this.claims.push({ userId: member.userId, userHeadImgUrl: member.head, userName: member.nickname, receiveTime: ago(0), receiveAmount })
    book(member, 3, receiveAmount, '红包', this.detail.shareTitle)
    // The claim is in by now, so `stateFor` says 2; the 1 marks the call that did the opening.
    return { ...this.stateFor(member), result: 1 }
  }

  get log() {
    // Equal highest amounts are all lucky. The claims from the start keep the list from being
    // empty, which would give -Infinity.
    const luckiest = Math.max(...this.claims.map(claim => claim.receiveAmount))
    const { count, amount } = this.detail
    return {
      count, amount, remainCount: count - this.claims.length,
      logs: this.claims.map(claim => ({ ...claim, lucky: claim.receiveAmount === luckiest })).reverse(),
    }
  }
}
