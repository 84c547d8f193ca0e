/*
 * Runs cart, choice and prices together against a stubbed fetch, so their interplay is tested
 * rather than single functions. Before each test the answers are set back and the cart is loaded
 * anew with three rows: one on sale, one sold out, one with another way of delivery. A test steers
 * the gateway through `answers`, which the stub consults at each request.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { logIn, logOut } from '@/gateway'
import { shownToast } from '@/platform/toast'
import { useCart } from './cart'
import { useChoice } from './choice'
import { amountOf, expectedPrice, usePrices } from './prices'

// This gateway writes all numbers as texts.
const row = (id: string, fields: object) => ({ id, prodId: `${id}0`, num: '2', stock: '9', sellPrice: '1000', deliveryType: ['3'], prodStatus: '0', ...fields })
let skuList: object[]
let answers: Record<string, () => Promise<object> | object>

beforeEach(async () => {
  skuList = [{ tag: {}, goods: [row('1', {}), row('2', { prodStatus: '3' }), row('3', { deliveryType: ['1'] })] }]
  answers = {
    cartList4: () => ({ skuList }),
    calcPrice4: () => ({ goods: [{ skuId: '1', amt: '1500', num: '2' }], helpActList: [{ type: '3', actReduceAmt: '1500' }] }),
  }
  // The first key found in the address gives the fields; without a match the reply is a bare
  // success. As `fields` are spread last, an answer can replace `RSPCOD` and so play a refusal.
  vi.stubGlobal('fetch', vi.fn(async (url: string) => {
    const fields = await Object.entries(answers).find(([path]) => url.includes(path))?.[1]()
    return new Response(JSON.stringify({ REP_BODY: { RSPCOD: '000000', RSPMSG: '', ...fields } }))
  }))
  logOut()
  await logIn({ token: 't', merchantId: '7' })
  await useCart().contents.load()
})

const nums = () => useCart().rows.map(({ num }) => num)

test('numbers that come as texts count: what is sold out can\'t be chosen, and the sum is right', async () => {
  const choice = useChoice()
  const [tea, gone, fetched] = useCart().rows
  expect([choice.mayHave(tea!), choice.mayHave(gone!)]).toEqual([true, false])
  choice.toggle(tea!)
  // Delivery code 1 doesn't go with the 3 of the row chosen before, so this row is turned away
  // with a toast and only the first is priced.
  choice.toggle(fetched!)
  expect(shownToast.value).toContain('上门自提')
  const sum = usePrices()
  await vi.waitFor(() => expect(amountOf(sum.prices, 3)).toBe(1500))
  // 1500 for 2 pieces makes 750 for one.
  expect([sum.isKnown, expectedPrice(sum.prices, tea!)]).toEqual([true, 750])
})

test('a quantity shows at once, outweighs an earlier answer, and goes back when it is refused', async () => {
  const cart = useCart()
  let answer!: (fields: object) => void
  answers.cartList4 = () => new Promise(resolve => { answer = resolve })
  const earlier = cart.contents.load()
  // `answer` is set only once the request is out. Without this wait the quantity would not change
  // while an answer is under way.
  await vi.waitFor(() => expect(answer).toBeDefined())
  cart.setQuantity(cart.rows[0]!, 3)
  expect(nums()).toEqual([3, 2, 2])
  // This answer still says 2 for the first row, and the 3 has to outlast it.
  answer({ skuList })
  await earlier
  expect(nums()).toEqual([3, 2, 2])

  answers = { cartList4: () => ({ skuList }), cartOperation: () => ({ RSPCOD: '200405', RSPMSG: '库存不足' }) }
  cart.setQuantity(cart.rows[0]!, 4)
  // After the refusal the cart is loaded again, and `skuList` still says 2.
  await vi.waitFor(() => expect(nums()).toEqual([2, 2, 2]))
  expect(shownToast.value).toBe('库存不足')
})
