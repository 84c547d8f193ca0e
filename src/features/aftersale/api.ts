import { request } from '@/gateway'
import type { Id } from '@/store/action'
import type { ServiceRecord } from '@/store/afterSale'
import { has } from '@/tenant/template'

/** A request for money back, by its own id or by that of the order's line. */
export const fetchService = ({ orderServiceId, id }: { orderServiceId?: Id, id?: Id }): Promise<ServiceRecord> => orderServiceId
  ? request('POST /api/shop/serviceDetail', { body: 'form', data: { orderServiceId }, mustLogin: true })
  : request('POST /api/shop/serviceDetailByProdId', { body: 'form', data: { orderProductId: id }, mustLogin: true })

export interface Reason { text: string, value: string }

export async function fetchReasons(dictKey: string): Promise<Reason[]> {
  const { dictList } = await request<{ dictList?: { dictName: string, dictDesc: string }[] }>('POST /inviteRegister/app/getSysDictList', {
    body: 'envelope', data: { dictKey, ...has('dictionaryTypes') && { dictType: 2 } },
  })
  return (dictList ?? []).map(({ dictName, dictDesc }) => ({ text: dictName, value: dictDesc }))
}
