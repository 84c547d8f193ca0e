import { action } from '@/store/action'

export interface Advert { advertisePic: string, url: string }

/** Adverts stand by type, page, business and position; 10007 is the store. */
const adverts = (entry: string, position: number) =>
  action<object, { list: Advert[] }>(`GET /api/content/advertiseList/1/0/10007/${position}`, { entry, guest: true })

export const getStoreSwipeAction = adverts('storeSwipe', 1)
export const getStoreHomeAdAction = adverts('storeHomeAD', 2)
export const getCategoryAdAction = adverts('categoryAD', 3)
export const getSearchAdAction = adverts('searchAD', 4)
