import { Refusal } from './protocol'
import { moment } from './time'

/** What a clerk's phone and a customer's pay on. */
export interface PayCode { qrcodeId: string, payAmt: number, payType: string, remark: string, orderId: string, updateTime: string, isPaid?: boolean }

const PATIENCE = 20_000

/** The codes of the shop's till, and what phones tell each other about them. */
export class PayCodes {
  private codes = new Map<string, PayCode>()
  private letters = new Map<string, string[]>()
  private waiting = new Map<string, (letter: string) => void>()

  create({ payAmt = 0, payType = '1', remark = '' }: Partial<PayCode>): PayCode {
    const code = { qrcodeId: String(Date.now() * 10 + this.codes.size % 10), payAmt: Number(payAmt), payType, remark, orderId: '', updateTime: moment(Date.now()) }
    this.codes.set(code.qrcodeId, code)
    return code
  }

  find(qrcodeId: unknown): PayCode {
    const code = this.codes.get(String(qrcodeId))
    if (!code) throw new Refusal('200440', '二维码已失效')
    return code
  }

  byOrder = (orderId: unknown) => [...this.codes.values()].find(code => orderId && code.orderId === orderId)

  post(place: string, letter = '') {
    const reader = this.waiting.get(place)
    this.waiting.delete(place)
    if (reader) reader(letter)
    else this.letters.set(place, [...this.letters.get(place) ?? [], letter])
  }

  /** Holds the call until there is a letter, for a while. */
  async read(place: string): Promise<string> {
    const letter = this.letters.get(place)?.shift()
    if (letter !== undefined) return letter
    return new Promise((resolve, reject) => {
      const patience = setTimeout(() => reject(new Refusal('100000', '暂无消息')), PATIENCE)
      patience.unref()
      this.waiting.set(place, letter => {
        clearTimeout(patience)
        resolve(letter)
      })
    })
  }
}
