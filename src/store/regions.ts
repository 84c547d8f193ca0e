import { EVERYBODY, request } from '@/gateway'
import { Id } from '@/lib/id'

/** The regions within one; 0 is the whole country. */
export const fetchRegions = async (id: Id) => (await request('POST /api/shop/getAreaList', {
  ...EVERYBODY, body: 'form', data: { id }, holds: { list: [{ id: Id, name: '' }] },
})).list
