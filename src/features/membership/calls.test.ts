import { tryCalls } from '@/gateway/tryCalls'
import { createAction, homeListAction, jobAction, pointsAction, receiveAction } from './api'
import { applicationOrderAction, buyUserLevelOrderAction, getUserLevelListAction, membersAccumulationAction, membersLevelInfoAction, membersLogListAction, merchantUserLevelInfoAction, oemUserLevelOrderAction } from './levels'

tryCalls([
  [() => pointsAction(), 'GET /api/point/base/'],
  [() => homeListAction(), 'GET /api/point/homeList/'],
  [() => jobAction(), 'GET /api/point/job/'],
  [() => createAction({ jobId: 7 }), 'POST /api/point/creat/7'],
  [() => receiveAction({ jobId: 7 }), 'POST /api/point/receive/7'],
  [() => getUserLevelListAction(), 'POST /userCenter/app/getOemUserLevelList', { envelope: {} }],
  [() => merchantUserLevelInfoAction({ levelCode: 'A' }), 'POST /userCenter/app/getMerchantUserLevelInfo', { envelope: { levelCode: 'A' } }],
  [() => oemUserLevelOrderAction({ oemProductId: 4, toLevelCode: 'A' }), 'POST /oemUserLevelOrder/api/createOemUserLevelOrder', { form: { oemProductId: '4', toLevelCode: 'A' } }],
  [() => applicationOrderAction({ levelCode: 'A' } as never), 'POST /api/onlineApplication/saveOnlineApplicationOrder', { envelope: { levelCode: 'A' } }],
  [() => buyUserLevelOrderAction({ toLevelCode: 'A', month: 12 }), 'POST /oemUserLevelOrder/api/createOemUserLevelOrderV2', { form: { toLevelCode: 'A', month: '12' } }],
  [() => membersAccumulationAction({ type: '1' }), 'GET /membershipValue/cumulationValue/?type=1'],
  [() => membersLevelInfoAction(), 'GET /membershipValue/levelInfo'],
  [() => membersLogListAction(), 'GET /membershipValue/logList/1/10'],
])
