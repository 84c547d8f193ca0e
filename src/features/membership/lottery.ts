import { checkMerchantLevel } from '@/lib/memberLevel'
import type { UserInfo } from '@/store/user'
import type { Turntable } from './draws'

/** The gateway tells one member with and without a "$". */
const plain = (merchantId: string) => merchantId.replace('$', '')

/** Whether the merchant lets the shopper draw: by level, and by name. Empty lists let everybody. */
function mayTakePart({ backLevelJson: levels, backUserJson: users }: Turntable, { merchantLevel, merchantId = '' }: UserInfo): boolean {
  return (!levels.length || levels.some(({ levelCode }) => checkMerchantLevel(merchantLevel, levelCode)))
    && (!users.length || users.some(user => plain(user.merchantId) === plain(merchantId)))
}

/** How many draws the shopper's points and the merchant allow. */
export function drawsLeft(turntable: Turntable, points: number, shopper: UserInfo): number {
  const { point, numType } = turntable.info
  if (!(point > 0) || !mayTakePart(turntable, shopper)) return 0
  const affordable = Math.floor(points / point)
  switch (numType) {
    case 1: return affordable
    case 2:
    case 3: return Math.min(affordable, turntable.lotteryCount ?? 0)
    default: return 0
  }
}

const PERIOD = 2
export const isClosed = ({ info: { timeType, startTime, endTime } }: Turntable, now = Date.now()) =>
  timeType === PERIOD && (now < startTime || now > endTime)

/** Why the shopper can't draw now, if so. */
export function refusalOf(turntable: Turntable, shopper: UserInfo): string | undefined {
  if (isClosed(turntable)) return '不在活动时间范围内哦'
  if (turntable.lotteryCount === 0) return '抽奖次数用完了哦'
  if (!mayTakePart(turntable, shopper)) return '您暂无权限参与抽奖哦！'
}

const CELLS = 8
const after = (cell: number) => (cell + 1) % CELLS

/** The light's way round the grid from the cell that is lit, -1 for none: it hurries, slows down and stops on the prize. */
export function* rollTo(prize: number, from: number): Generator<{ lit: number, pause: number }> {
  let lit = from
  let pause = 200
  for (let step = 1; ; step++) {
    lit = after(lit)
    const mayStop = step > 60
    if (mayStop && lit === prize) return yield { lit, pause: 0 }
    if (step < 50) pause = Math.max(40, pause - 10)
    else pause += mayStop && after(lit) === prize ? 110 : 20
    yield { lit, pause }
  }
}
