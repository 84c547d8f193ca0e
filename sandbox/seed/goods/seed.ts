/** One goods item as the merchant keeps it; prices in cents. */
export interface Seed {
  id: number
  /** Its pictures are `/static/goods/<picture>-1.webp` and so on. */
  picture: string
  name: string
  /** The selling point under the name. */
  usp: string
  category: number
  brand: string
  price: number
  market: number
  sold: number
  /** The values of each option, with what each adds to the price. */
  specs: Record<string, Record<string, number>>
  stock?: number
  /** How many there are of single choices, as 杏 两毛一浴, where that isn't plenty. */
  left?: Record<string, number>
  /** The price while a limited sale runs, or when friends buy in a group. */
  sale?: number
  group?: number
  tags?: string[]
  /** Who may buy, where that isn't everybody. */
  buyers?: 'companies'
  /** What it costs in the shop for points: points, and cents on top. */
  points?: { integral: number, cash: number }
  /** What the record of its page says in place of the usual. */
  record?: () => object
  /** What the detail page tells, and the table under it. */
  story: string
  facts: Record<string, string>
}
