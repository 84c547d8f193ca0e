/*
 * Pins down the request that each membership call sends: method, path with its parameters filled
 * in, and the body where one is given. Every row pairs a call with what tryCalls should see of it.
 * A changed path, page offset or kind of body thus shows up here.
 */
import { tryCalls } from '@/gateway/tryCalls'
import { claimPrize, draw, fetchWins } from './draws'
import { collectReward } from './jobs'
import { buyLevel, fetchGrowth } from './levels'
import { fetchChanges } from './points'
import { applyForLevel, fetchLevels, fetchUpgrades, orderLevel } from './scheme'
import { setReminder, signIn, signInForJob, signInForTask } from './signIn'

/**
 * Stands in for the page: it is still open and says yes to each question, so no call is held up by
 * the shopper.
 */
const here = { isHere: () => true, confirm: async () => true }

// Form values are expected as text: false becomes '0' and 12 becomes '12'. Page 2 of the wins is
// asked for as 1, while page 1 of the growth log stays 1.
tryCalls([
  [() => signIn(here, '0'), 'POST /membershipValue/cumulationValue/?type=0'],
  [() => signInForTask(here, '1'), 'GET /membershipValue/cumulationValue/?type=1'],
  [() => signInForJob(here, 7), 'POST /api/point/creat/7'],
  [() => setReminder(false), 'POST /api/point/signRemind', { form: { remindStatus: '0' } }],
  [() => collectReward(here, 7), 'POST /api/point/receive/7'],
  // Pages count from 0 here, and from 1 in the growth log.
  [() => fetchChanges(1, 1, 20), 'GET /api/point/pointList/1/0/20'],
  [() => fetchWins(2, 30), 'GET /api/point/turntableOrderList/1/30'],
  [() => fetchGrowth(1, 10), 'GET /membershipValue/logList/1/10'],
  [() => draw(here, { id: '16', prizes: [] }), 'POST /api/point/doLottery/16'],
  [() => claimPrize(here, { addressId: 3, skuId: 4, userName: '小山', recordId: '5' }), 'POST /api/point/receiveAward',
    { form: { addressId: '3', skuId: '4', userName: '小山', recordId: '5' } }],
  [() => fetchLevels(), 'POST /userCenter/app/getOemUserLevelList', { envelope: {} }],
  [() => fetchUpgrades('A'), 'POST /userCenter/app/getMerchantUserLevelInfo', { envelope: { levelCode: 'A' } }],
  [() => orderLevel({ oemProductId: '4', toLevelCode: 'A' }), 'POST /oemUserLevelOrder/api/createOemUserLevelOrder', { form: { oemProductId: '4', toLevelCode: 'A' } }],
  [() => applyForLevel(here, { levelCode: 'A' } as never), 'POST /api/onlineApplication/saveOnlineApplicationOrder', { envelope: { levelCode: 'A' } }],
  [() => buyLevel(here, { toLevelCode: 'A', month: 12 }), 'POST /oemUserLevelOrder/api/createOemUserLevelOrderV2', { form: { toLevelCode: 'A', month: '12' } }],
])
