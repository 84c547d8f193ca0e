import { DAY, moment } from '../time'

/** The coming midnight. Limited sales end then, so that the clock on the goods page always runs. */
const midnight = () => new Date().setHours(24, 0, 0, 0)

const running = (days: number) => ({
  status: 1,
  actStartTime: moment(midnight() - 3 * DAY),
  actEndTime: moment(midnight() + days * DAY),
  currentDate: moment(Date.now()),
})

/** Thirty off from two hundred, in cents. */
export const REDUCTION = { id: 1, term: 20000, dis: 3000 }

/** The activities that goods can take part in, by their type code. */
export const activities = {
  sale: () => ({ id: 201, actId: 201, actType: 2, name: '今日限时购', ...running(0), act2Vo: { limitCount: 5, actTitle: '限时购', priceRemark: '原价', saleRemark: '距结束仅剩' } }),
  group: () => ({
    id: 301, actId: 301, actType: 3, name: '两人成团', ...running(6), overOpenCount: 0, payOrderCount: 1286,
    actExplain: '<p>开团后24小时内邀请一位好友参团即可成团，未成团自动退款。</p>',
    act3Vo: { groupNum: 2, singlePayNum: 5 },
    waitGroupList: [
      { groupId: 31, merchantHead: '/static/avatar/2.webp', userNickname: '阿芷', stillNeedNum: 1, endTime: moment(Date.now() + 5 * 3_600_000) },
      { groupId: 32, merchantHead: '/static/avatar/4.webp', userNickname: '周末爬山去', stillNeedNum: 1, endTime: moment(Date.now() + 9 * 3_600_000) },
    ],
  }),
  /** For dry goods and snacks. */
  reduction: () => ({
    id: 111, actId: 111, actType: 11, disType: '1', timeType: '1', name: '粮油零食满200减30', ...running(20),
    act11Vo: { disType: '1', timeType: '1', pageType: '1', termJson: JSON.stringify([REDUCTION]) },
  }),
}
