import { MEMBERS, request } from '@/gateway'
import { Link } from '@/lib/link'

/** The points that the shopper can spend. */
export const fetchPoints = () => request('GET /api/point/base/', { ...MEMBERS, holds: { available: 0 } })

/** The rules of the points, as markup. */
export const fetchRules = () => request('GET /api/point/explain/0', { holds: { explain: '' } })

const change = { changeDesc: '', changeTime: '', changeAmt: 0 }

/** All changes (0), what came (1) or what went (2). Nobody says how many there are: a page that isn't full is the last. */
export async function fetchChanges(type: number, page: number, pageSize: number) {
  const { list } = await request('GET /api/point/pointList/{type}/{page}/{pageSize}', { params: { type, page: page - 1, pageSize }, holds: { list: [change] } })
  return { list, total: list.length < pageSize ? (page - 1) * pageSize + list.length : Infinity }
}

const place = {
  /** 1 a banner, 2 an icon. */
  showPlace: 0,
  showPic: '',
  showName: '',
  /** What a tap opens. */
  showType: 0,
}

/** The ways on from the shopper's points. */
export const fetchPlaces = () => request('GET /api/point/homeList/', { ...MEMBERS, holds: { list: [place] } })

const merchantTask = {
  title: '',
  desc: '',
  iconUrl: '',
  linkData: { linkValue: Link },
  /** 0 once it is done. */
  status: Number,
}

/** How tasks stand that the merchant wrote, each with a link to where it is done. */
export const fetchMerchantTasks = (task: unknown) =>
  request('POST /api/point/getTaskStatus', { data: { task }, holds: { list: [merchantTask] } })
