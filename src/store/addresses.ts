import { action, type Id } from './action'
import { PAGED, type Page, type Paging } from './pages'

export interface Region { id: number, name: string, code: string }

/** The regions within one; 0 is the whole country. */
export const listAreaAction = action<{ id: Id }, { list: Region[] }>(
  'POST /api/shop/getAreaList',
  { entry: 'addressArea', key: ['id'], body: 'form', guest: true },
)

export const listAddressAction = action<Paging, Page<object>>(
  'GET /api/shop/addressList/{page}/{pageSize}',
  { entry: 'addressList', defaults: { ...PAGED, page: 0 } },
)

/** The shopper's default address, where there is one. */
export const getDefaultAddressAction = action<object, { info?: { id: number, [field: string]: unknown } }>(
  'GET /api/shop/getDefaultAddress',
  { entry: 'defaultAddress' },
)
