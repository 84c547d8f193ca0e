import { useLoaded } from '@/lib/loaded'
import { onPullDownRefresh, usePage } from '@/navigation'
import { orderExpressDetailAction } from './api'

/** The parcels of the order that the page is about; those known already show while the news come. */
export function useParcels() {
  const orderId = usePage().query.id ?? ''
  const parcels = useLoaded(async () => (await orderExpressDetailAction({ orderId })).express ?? [])
  parcels.data = orderExpressDetailAction.entry({ orderId }).data?.express
  onPullDownRefresh(parcels.load)
  return parcels
}
