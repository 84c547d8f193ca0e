import { moment } from './time'

export interface Reservation {
  id: number
  userId: string
  appointInfoId: number
  /** The kind of form: 1 general, 2 goods, 3 a draw, 4 reviewed; 0 a booking of times. */
  type: number
  status: number
  createTime: string
  answers: { userDefinedName: string, value: string, configType: number, configNameType: number }[]
  /** Friends who have helped in a draw. */
  helpers: string[]
  /** What the merchant found: 0 not looked yet, 1 approved, 2 refused. */
  checkStatus?: number
  remark?: string
  [field: string]: any
}

/** What members have reserved: through forms, in draws, and times in the shops. */
export class Reservations {
  private all: Reservation[] = []
  /** When forms open that aren't open yet. */
  openings = new Map<number, number>()
  /** Who wants to be told when a form opens, as `member/form`. */
  reminders = new Set<string>()

  add(userId: string, appointInfoId: unknown, type: number, status: number, data: Record<string, any>): Reservation {
    const { paramValList = [], ...fields } = data
    const own = { ...fields, id: 7001 + this.all.length, userId, appointInfoId: Number(appointInfoId), type, status, createTime: moment(Date.now()), answers: paramValList, helpers: [] }
    this.all.unshift(own)
    return own
  }

  of = (userId: string) => this.all.filter(own => own.userId === userId)
  find = (id: unknown) => this.all.find(own => own.id === Number(id))
  ownFor = (userId: string, appointInfoId: unknown) => this.of(userId).find(own => own.appointInfoId === Number(appointInfoId) && own.status !== 7)

  /** Whether a form is open for a member, and whether they asked to be told. */
  standing(appointInfoId: unknown, userId?: string) {
    const opening = this.openings.get(Number(appointInfoId)) ?? 0
    return {
      state: opening > Date.now() ? 7 : 0, notice: Number(this.reminders.has(`${userId}/${appointInfoId}`)),
      startTime: moment(opening), currentTime: moment(Date.now()),
    }
  }

  /** Draw codes: one for taking part, one for each friend who helped, and one for each friend helped. Those wait until the member takes part. */
  codesOf(userId: string, appointInfoId: unknown) {
    const own = this.ownFor(userId, appointInfoId)
    const appointOrderId = own ? String(own.id) : ''
    const helped = this.all.filter(other => other.appointInfoId === Number(appointInfoId) && other.helpers.includes(userId))
    return [
      ...own ? [{ code: `SY${own.id}`, from: userId }, ...own.helpers.map(from => ({ code: `SY${own.id}${from.slice(-2)}`, from }))] : [],
      ...helped.map(({ id, userId: from }) => ({ code: `YQ${id}${userId.slice(-2)}`, from })),
    ].map(code => ({ ...code, appointOrderId }))
  }
}
