/*
 * Offers the advert popup through a dynamic import handed to lazy.
 */
import { lazy } from '@/lib/later'

export const PopupAdvert = lazy(() => import('./PopupAdvert.vue'))
