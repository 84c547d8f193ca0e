import { tryCalls } from '@/gateway/tryCalls'
import { appAdvertiseListAction } from './splashAdvert'

tryCalls([
  [() => appAdvertiseListAction(), 'POST /content/app/getAdvertiseList', { envelope: { advertiseType: 0, naviPage: 6, showPos: 3 } }],
])
