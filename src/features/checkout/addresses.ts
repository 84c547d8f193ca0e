import { MEMBERS, request } from '@/gateway'
import { Id } from '@/lib/id'
import { unpack } from '@/lib/json'
import { hold, maybe, readAs, type Held } from '@/lib/shape'
import { deed } from '@/store/deed'
import { handOff } from '@/store/handOff'

export const addressFields = {
  /** A new address has none yet. */
  id: maybe(Id),
  name: '',
  mobile: '',
  /** Province, city, district and street; lower levels may be empty. */
  areaName1: '',
  areaName2: '',
  areaName3: '',
  areaName4: '',
  areaCode1: maybe(Id),
  areaCode2: maybe(Id),
  areaCode3: maybe(Id),
  areaCode4: maybe(Id),
  address: '',
  /** Before 1.4. */
  postcode: '',
  isDefault: 0,
}
export interface Address extends Held<typeof addressFields> {}

export const newAddress = (): Address => hold(addressFields, {})

/** The gateway gets an address back whole, with what only it knows of it. */
const address = (value: unknown): Address | undefined => {
  const known = readAs(addressFields, value)
  return known && { ...unpack(value) as object, ...known }
}

/** An address on its way to the form that changes it. */
export const editedAddress = handOff('editUserAddress', address)

/** Who has an address picked from the list, as the `type` in the list's address says. */
export const ASKER = { order: '1', appointment: '2', courier: '3', prize: '4' } as const
type Asker = typeof ASKER[keyof typeof ASKER]

/** What was picked, on its way to whoever asked. */
export const pickedAddress = (asker: Asker) => handOff(`pickedAddress${asker}`, address)

/** As many as the gateway gives at once. */
const MOST = 30

export const fetchAddresses = async () => (await request('GET /api/shop/addressList/{page}/{pageSize}', {
  ...MEMBERS, params: { page: 0, pageSize: MOST }, holds: { list: [address] },
})).list

/** The shopper's default address, where there is one. */
export const fetchDefaultAddress = async () => (await request('GET /api/shop/getDefaultAddress', { ...MEMBERS, holds: { info: maybe(address) } })).info

export const setDefaultAddress = (id: Id) => request('PUT /api/shop/setDefaultAddress/{id}', { params: { id } })
export const changeAddress = (data: Address) => request('PUT /api/shop/addressOperation', { data })
export const deleteAddress = (data: Address) => request('DELETE /api/shop/addressOperation', { data })

const placeOf = ({ name, mobile, address, ...regions }: Address) => [name, mobile, regionText(regions), address].join()

export const addAddress = deed('new address', (data: Address) => request('POST /api/shop/addressOperation', { data }), {
  done: '地址已保存',
  look: async wanted => (await fetchAddresses()).some(known => placeOf(known) === placeOf(wanted)) ? {} : undefined,
})

export const regionText = ({ areaName1, areaName2, areaName3, areaName4 }: Partial<Address>, between = '') =>
  [areaName1, areaName2, areaName3, areaName4].filter(Boolean).join(between)
