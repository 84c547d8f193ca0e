import { Refusal } from './protocol'
import { SEASON } from './time'

/** A card with value; `status` 1 is unused, 2 credited, 3 given away, 4 out of date. Values in cents. */
export interface GiftCard {
  id: number
  status: number
  amt: number
  code: string
  cardNo: string
  expiredTime?: string
  url?: string
  /** The member who has it in their purse; a card on paper has none. */
  holder?: string
}

const card = (id: number, amt: number, code: string, fields: Partial<GiftCard> = {}): GiftCard =>
  ({ id, amt, code, status: 1, cardNo: `8800 2026 ${String(id).padStart(4, '0')}`, ...fields })

/** Made anew for every shop, which changes them. */
export const firstCards = () => [
  card(1, 10000, 'SHANYE100'), card(2, 5000, 'SHANYE50'), card(3, 1050, 'TEA/2026'),
  card(11, 20000, 'CHUN8K2Q6M', { holder: '86001' }),
  card(12, 10000, 'QIU5T7W3XA', { holder: '86001', expiredTime: SEASON[1] }),
  card(13, 5000, 'DONG4H9R2B', { holder: '86001', status: 2 }),
  card(14, 10000, 'XIA7P1N5VC', { holder: '86001', status: 4, expiredTime: '2025-12-31 23:59:59' }),
]

/** A card that somebody has bought. */
export const newCard = (id: number, holder: string, amt: number) => card(id, amt, `MAI${Date.now().toString(36).toUpperCase()}${id}`, { holder })

export function unused(card: GiftCard | undefined): GiftCard {
  if (!card) throw new Refusal('200420', '兑换码无效，请检查后重新输入')
  if (card.status !== 1) throw new Refusal('200421', '该兑换码已被使用')
  return card
}
