import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import type { Held } from '@/lib/shape'
import { action } from '@/store/action'
import { handOff } from '@/store/handOff'

const address = {
  /** A new address has none yet. */
  id: Number,
  name: '',
  mobile: '',
  /** Province, city, district and street; lower levels may be empty. */
  areaName1: '',
  areaName2: '',
  areaName3: '',
  areaName4: '',
  areaCode1: Number,
  areaCode2: Number,
  areaCode3: Number,
  areaCode4: Number,
  address: '',
  /** Before 1.4. */
  postcode: String,
  isDefault: 0,
}
export interface Address extends Held<typeof address> {}

/** An address on its way to the form that changes it. */
export const editedAddress = handOff('editUserAddress', address)

/** An address of the list, for a courier who fetches goods there. */
export const pickUpAddress = handOff('pickUpAddress', { receiveName: '', receiveMobile: '', receiveAddress: '' })

/** As many as the gateway gives at once. */
const MOST = 30

export async function getAddressList() {
  const { list } = await oldRequest<{ list?: Address[] }>('GET /api/shop/addressList/{page}/{pageSize}', { params: { page: 0, pageSize: MOST }, mustLogin: true })
  return list ?? []
}

export const setDefaultAddress = (id: Id) => oldRequest('PUT /api/shop/setDefaultAddress/{id}', { params: { id } })
export const addAddress = (data: Address) => oldRequest('POST /api/shop/addressOperation', { data })
export const updateAddress = (data: Address) => oldRequest('PUT /api/shop/addressOperation', { data })
export const deleteAddress = (data: Address) => oldRequest('DELETE /api/shop/addressOperation', { data })

export const regionText = ({ areaName1, areaName2, areaName3, areaName4 }: Address, between = '') =>
  [areaName1, areaName2, areaName3, areaName4].filter(Boolean).join(between)

/** The shopper's default address, where there is one. */
export const getDefaultAddressAction = action<object, { info?: { id: number, [field: string]: unknown } }>('GET /api/shop/getDefaultAddress')
