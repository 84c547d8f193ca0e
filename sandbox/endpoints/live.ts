/*
 * Answers a page of the live rooms, narrowed to the ids in the request when it sends any.
 */
import type { Endpoints } from '../call'
import { pageOf } from '../protocol'
import { liveRooms } from '../seed/liveRooms'

export default {
  'POST /api/wechatApplet/getliveinfo/{page}/{pageSize}': ({ params, data }) =>
    pageOf(liveRooms().filter(({ roomid }) => !data.ids || data.ids.map(Number).includes(roomid)), params),
} satisfies Endpoints
