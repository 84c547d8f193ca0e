import { action } from '@/store/action'

export interface Advert { advertisePic: string, url: string }

/** Adverts stand by type, page, business and position; 10007 is the store. */
const adverts = (position: number) => `GET /api/content/advertiseList/1/0/10007/${position}` as const

interface Adverts { list: Advert[] }
export const getStoreSwipeAction = action<object, Adverts>(adverts(1), { guest: true })
export const getStoreHomeAdAction = action<object, Adverts>(adverts(2), { guest: true })
export const getCategoryAdAction = action<object, Adverts>(adverts(3), { entry: 'categoryAD', guest: true })
export const getSearchAdAction = action<object, Adverts>(adverts(4), { guest: true })
