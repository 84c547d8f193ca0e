/*
 * Keeps the address book of the calling member. The handlers change the member's own list, and
 * `setDefault` moves the default mark so that at most one address has it.
 */
import type { Belongings } from '../belongings'
import { caller, type Endpoints } from '../call'
import type { Address } from '../orders'

function setDefault({ addresses }: Belongings, id: number) {
  for (const address of addresses) address.isDefault = address.id === id ? 1 : 0
}

export default {
  'GET /api/shop/addressList/{page}/{pageSize}': call => ({ list: caller(call).addresses }),
  'GET /api/shop/getDefaultAddress': call => ({ info: caller(call).addresses.find(({ isDefault }) => isDefault) }),
  'PUT /api/shop/setDefaultAddress/{id}': call => { setDefault(caller(call), Number(call.params.id)) },
  'POST /api/shop/addressOperation': call => {
    const member = caller(call)
    // One above the highest id in use: 1 and 4 give 5, and an empty list gives 1.
    const id = Math.max(0, ...member.addresses.map(({ id }) => id)) + 1
    member.addresses.push({ ...call.data, id } as Address)
    // The first address becomes the default even when nobody asked for it.
    if (Number(call.data.isDefault) || member.addresses.length === 1) setDefault(member, id)
  },
  'PUT /api/shop/addressOperation': call => {
    const member = caller(call)
    const id = Number(call.data.id)
    // With an unknown id the fields land on a throwaway object, and no address is changed or
    // added.
    Object.assign(member.addresses.find(address => address.id === id) ?? {}, call.data)
    if (Number(call.data.isDefault)) setDefault(member, id)
  },
  'DELETE /api/shop/addressOperation': call => {
    const member = caller(call)
    member.addresses = member.addresses.filter(({ id }) => id !== Number(call.data.id))
  },
} satisfies Endpoints
