import { request } from '@/gateway'
import type { Id } from '@/store/action'
import type { OrderDetail } from './detail'

export const fetchOrder = (id: Id): Promise<OrderDetail> => request('GET /api/shop/orderDetail/{id}', { params: { id }, mustLogin: true })

export interface Comment {
  orderProductId: Id
  commentGrade: number
  sizeLevel?: number
  commentContent: string
  /** Addresses of pictures, joined by ",". */
  imgsStr: string
  videoPageUrl?: string
}

export const saveComments = (comments: Comment[]) => request('POST /api/shop/saveProductCommment', { data: comments })

interface Inquiry { jump?: Id, chatRoom?: string, orgAppId?: string, patientId?: Id, id?: Id, success?: Id }

/** What a doctor was asked for an order of medicine. */
export const getInquiry = (id: Id): Promise<{ data: Inquiry }> => request('GET /api/medicine/findInquiryInfoByOrderId/{id}', { params: { id }, mustLogin: true })
