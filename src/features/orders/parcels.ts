import { useLoaded } from '@/lib/loaded'
import { keepFresh, usePage } from '@/navigation'
import { fetchParcels } from './api'

/** The parcels of the order that the page is about. */
export function useParcels() {
  const { id = '' } = usePage().query
  const parcels = useLoaded(() => fetchParcels(id))
  keepFresh(parcels.load)
  return parcels
}
