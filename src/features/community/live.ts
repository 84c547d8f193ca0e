import { jumpMpPage, toMpLiveRoom } from '@/builder/links'
import { request } from '@/gateway'
import { Id, type WrittenId } from '@/lib/id'
import type { Held } from '@/lib/shape'
import { toast } from '@/platform/toast'
import { pageOf } from '@/store/pages'
import { tenant } from '@/tenant/profile'

/** A broadcast of the tenant's mini program. */
export const liveRoom = {
  roomid: Id,
  name: '',
  feeds_img: '',
  live_status: '',
  /** In seconds. */
  start_time: 0,
  /** "1" when it can't be watched afterwards. */
  close_replay: '',
  /** The shopper will be told when it starts. */
  isSub: false,
}
export interface LiveRoom extends Held<typeof liveRoom> {}

export const LIVE_STATUS_TYPES = { living: '101', notStart: '102', finished: '103', ban: '104', pause: '105', unusual: '106', overdue: '107' } as const
const { living, notStart, finished, ban, pause, unusual, overdue } = LIVE_STATUS_TYPES

/** The merchant's own words for a room's button. */
export interface LiveWords { livingBtnTxt?: string, notLiveBtnTxt?: string, playbackBtnTxt?: string }

const CLOSED: Record<string, string> = { [ban]: '禁播', [unusual]: '异常', [overdue]: '已过期' }

/** What a room's button says, and whether it looks as if there were nothing to see. */
export function buttonOf({ live_status: status, close_replay: closed, isSub }: LiveRoom, words: LiveWords = {}): { text: string, muted: boolean } {
  if (status === living || status === pause) return { text: words.livingBtnTxt || '观看直播', muted: false }
  if (status === notStart) return { text: words.notLiveBtnTxt || '开播提醒', muted: isSub }
  if (status === finished) return closed === '1' ? { text: '已结束', muted: true } : { text: words.playbackBtnTxt || '直播回放', muted: false }
  return { text: CLOSED[status] ?? '已失效', muted: true }
}

/** Rooms are shown by the mini program. */
export function enterRoom({ roomid, live_status: status, close_replay: closed }: LiveRoom) {
  if (status === living || status === pause || status === finished && closed === '0') return toMpLiveRoom(roomid)
  if (status === notStart) return jumpMpPage()
  if (status !== finished) toast('直播间暂时无法访问')
}

/** The rooms with these ids, or all of them. They come from another service, which may be down while the gateway is well. */
export const fetchLiveRooms = (page: number, pageSize: number, ids: WrittenId[] | null = null) =>
  request('POST /api/wechatApplet/getliveinfo/{page}/{pageSize}', {
    holds: pageOf(liveRoom), needs: 'list',
    params: { page, pageSize }, data: { ids, liveStatus: '', name: '', token: tenant.deployment.LIVE_ROOMS_TOKEN },
  })
