import { request } from '@/gateway'
import { Id } from '@/lib/id'
import { findItem } from '@/lib/paging'
import { maybe, type Held } from '@/lib/shape'
import { deed } from '@/store/deed'
import { pageOf } from '@/store/pages'

/** What a prize is; all other types come by themselves. */
export const PRIZE = { goods: 3, none: 6 }

const prize = { id: '', prizePic: '', prizeValue: '', prizeType: 0, prodId: maybe(Id) }
export interface Prize extends Held<typeof prize> {}

const turntable = {
  info: {
    name: '',
    title: '',
    shareName: String,
    coverPic: String,
    backgroundPic: String,
    /** The points that a draw costs. */
    point: 0,
    /** 1 as many draws as the points buy, 2 and 3 no more than `lotteryCount`. */
    numType: 0,
    /** 2 runs from `startTime` to `endTime`. */
    timeType: Number,
    startTime: 0,
    endTime: 0,
    /** 1 a wheel, 2 a grid. */
    pageClass: 0,
    /** Shows who has won. */
    isShow: true,
    explain: '',
  },
  prizeList: [prize],
  lotteryCount: Number,
  /** Who may take part; empty for everybody. */
  backLevelJson: [{ levelCode: '' }],
  backUserJson: [{ merchantId: '' }],
}
export interface Turntable extends Held<typeof turntable> {}

export const fetchTurntable = (id: string) =>
  request('GET /api/point/turntableDetail/{id}', { params: { id }, needs: 'info', holds: turntable })

const winner = { mobile: '', prizeValue: '', createTime: '' }
export interface Winner extends Held<typeof winner> {}

export const fetchWinners = async (id: string) =>
  (await request('GET /api/point/getListOfWinners/{id}', { params: { id }, holds: { list: [winner] } })).list

const win = {
  id: '',
  prodId: maybe(Id),
  prizeValue: '',
  createTime: '',
  /** 1 once the prize has been claimed, 0 before. */
  status: 0,
}
export interface Win extends Held<typeof win> {}

/** What the shopper has won, the newest first. */
export const fetchWins = (page: number, pageSize: number) => request('GET /api/point/turntableOrderList/{page}/{pageSize}', {
  params: { page: page - 1, pageSize }, holds: pageOf(win),
})

/** The record of the last thing won, if there is any. */
export const fetchLastWin = async () => (await fetchWins(1, 1)).list[0]

interface Draw {
  id: string
  prizes: Prize[]
  /** The shopper's last win before, where it is known: after a lost answer a newer one tells what was drawn. */
  lastWin?: string
}

export const draw = deed(({ id }: Draw) => `draw ${id}`, async ({ id }: Draw) =>
  (await request('POST /api/point/doLottery/{id}', { params: { id }, needs: 'prize', holds: { prize: { id: '', recordId: '' } } })).prize, {
  done: '抽奖结果见“我的中奖纪录”',
  async look({ prizes, lastWin }) {
    const win = await fetchLastWin()
    const won = prizes.find(({ prizeValue }) => prizeValue === win?.prizeValue)
    if (win && won && lastWin !== undefined && win.id !== lastWin) return { id: won.id, recordId: win.id }
  },
  again: ['刚才可能已抽过奖并扣除积分。\n结果请看“我的中奖纪录”。', '继续抽奖'],
})

interface Claim { addressId: Id, skuId: Id, userName: string, recordId: string }

/** Has a won prize sent; the gateway makes an order of it. */
export const claimPrize = deed(({ recordId }: Claim) => `prize ${recordId}`, (data: Claim) => request('POST /api/point/receiveAward', { body: 'form', data }), {
  done: '奖品领取成功',
  look: async ({ recordId }) => (await findItem(fetchWins, ({ id }) => id === recordId))?.status ? {} : undefined,
})
