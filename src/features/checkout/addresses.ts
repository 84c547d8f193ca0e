import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import { action } from '@/store/action'
import { handOff } from '@/store/handOff'

export interface Address {
  /** A new address has none yet. */
  id?: Id
  name: string
  mobile: string
  /** Province, city, district and street; lower levels may be empty. */
  areaName1: string
  areaName2: string
  areaName3: string
  areaName4: string
  areaCode1?: Id
  areaCode2?: Id
  areaCode3?: Id
  areaCode4?: Id
  address: string
  isDefault: number
}

/** An address on its way to the form that changes it. */
export const editedAddress = handOff<Address>('editUserAddress')

/** An address of the list, for a courier who fetches goods there. */
export const pickUpAddress = handOff<{ receiveName: string, receiveMobile: string, receiveAddress: string }>('pickUpAddress')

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
