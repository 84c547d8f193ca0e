import { EVERYBODY, request } from '@/gateway'
import { Link } from '@/lib/link'

export const PLACE = { carousel: 1, store: 2, category: 3, search: 4 } as const

/** Adverts stand by type, page, business and place; 10007 is the store. */
export const fetchAdverts = async (place: (typeof PLACE)[keyof typeof PLACE]) => (await request('GET /api/content/advertiseList/1/0/10007/{place}', {
  ...EVERYBODY, holds: { list: [{ advertisePic: '', url: Link }] }, params: { place },
})).list
