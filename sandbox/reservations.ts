import { moment } from './seed/activities'

export interface Reservation {
  id: number
  userId: string
  appointInfoId: number
  /** The kind of form: 1 general, 2 goods, 3 a draw, 4 reviewed; 0 a booking of times. */
  type: number
  status: number
  createTime: string
  answers: { userDefinedName: string, value: string, configType: number, configNameType: number }[]
  [field: string]: any
}

/** What members have reserved: through forms, in draws, and times in the shops. */
export class Reservations {
  private all: Reservation[] = []

  add(userId: string, appointInfoId: unknown, type: number, status: number, data: Record<string, any>): Reservation {
    const { paramValList = [], ...fields } = data
    const own = { ...fields, id: 7001 + this.all.length, userId, appointInfoId: Number(appointInfoId), type, status, createTime: moment(Date.now()), answers: paramValList }
    this.all.unshift(own)
    return own
  }

  of = (userId: string) => this.all.filter(own => own.userId === userId)
  find = (id: unknown) => this.all.find(own => own.id === Number(id))
  ownFor = (userId: string, appointInfoId: unknown) => this.of(userId).find(own => own.appointInfoId === Number(appointInfoId) && own.status !== 7)
}
