/*
 * Declares the calls about a shopper's orders: lists, status changes, payment, parcels, group
 * purchases and invoices. Each is an action that pairs a route with the entry for its answer, and
 * `key` names the payload fields that tell one entry from another. Changing an order's status runs
 * `reloadOrderLists`, which goes through the ids of the held entries and asks
 * `listStoreOrderAction` again for those that are order lists.
 */
import { action, type Id } from './action'
import { useEntries } from './entries'
import { PAGED, type Page, type Paging } from './pages'

/** -1 stands for any. */
interface OrderFilter { status: Id, isComment: Id, deliveryStatus: Id }

/**
 * `page` and `pageSize` are left out of `key`, so the pages of one filter share an entry.
 */
export const listStoreOrderAction = action<Paging & OrderFilter, Page<object>>(
  'GET /api/shop/orderList/{status}/{isComment}/{deliveryStatus}/{page}/{pageSize}',
  { entry: 'orderList', key: ['status', 'isComment', 'deliveryStatus'], defaults: PAGED },
)

/** Asks again for every list of orders that has been shown. */
export function reloadOrderLists() {
  for (const id of Object.keys(useEntries().entries)) {
    // An id is the entry's name and its key values joined by "$", in the order of `key` above:
    // "orderList$1$-1$-1" gives status "1" and "-1" for the other two. Reordering `key` without
    // this line would mix up the filters.
    const [entry, status, isComment, deliveryStatus] = id.split('$')
    // The filters go back as the strings they were split into, and no page is named, which leaves
    // it to `defaults`. The calls aren't awaited, so one list doesn't hold up the next.
    if (entry === 'orderList') void listStoreOrderAction({ status: status!, isComment: isComment!, deliveryStatus: deliveryStatus! })
  }
}

/** "1" confirms receipt, "2" cancels, "3" deletes. */
export const updateOrderStatusAction = action<{ id: Id, type: '1' | '2' | '3' }>('PUT /api/shop/orderStatus/{type}/{id}', {
  entry: 'orderUpdate', after: reloadOrderLists,
})

/** Makes one payment of orders, their ids joined by ","; `orderNo` opens the cashier. */
export const applyOrderPayAction = action<{ ids: string }, { orderNo: string }>(
  'POST /api/shop/orderPay',
  { entry: 'applyOrderPay' },
)

interface Parcel {
  expressIndex: number
  expressName: string
  expressNo: string
  expressType: string
  goodInfo: unknown
  expressResult: unknown
}

export const orderExpressDetailAction = action<{ orderId: Id }, { express: Parcel[] }>('GET /api/shop/orderExpress/{orderId}', {
  entry: 'orderExpressDetail', key: ['orderId'],
})

interface GroupOrder {
  goods: object[]
  shopGroupInf: { groupId: number, groupStatus: number, needNum: number, payNum: number, endTime: string, actId: number }
  /** Pictures of those who have joined. */
  list: string[]
  isScrabble?: number
  isLeader?: number
  marketShareConfig?: { shareTitle: string, shareSubTitle: string, actEndTime: string }
}

export const groupOrderInfoAction = action<{ orderId: Id }, GroupOrder>('GET /api/groupShop/groupOrderInfo/{orderId}', {
  entry: 'groupOrderInfo', key: ['orderId'], needsSeller: true,
})

interface GroupOrderRow { orderId: number, needNum: number, groupStatus: 0 | 1 | 2, goods: object[] }

export const groupOrderListAction = action<Paging, Page<GroupOrderRow>>(
  'GET /api/groupShop/groupShopOrderList/{page}/{pageSize}',
  { entry: 'groupOrderList', defaults: PAGED },
)

export const applyInvoiceVerifyAction = action<{ orderId: Id }, { invoiceMoney: number }>(
  'GET /api/invoice/applyOrderInvoiceVerify/{orderId}',
  { entry: 'applyInvoiceVerify', key: ['orderId'] },
)

interface InvoiceForm {
  orderId: Id
  titleType: Id
  invoiceTitle: string
  taxNo?: string
  bankAccount?: string
  address?: string
  invoiceContent?: string
  phone?: string
  email?: string
}

export const applyOrderInvoiceAction = action<InvoiceForm>(
  'POST /api/invoice/applyOrderInvoice',
  { entry: 'applyOrderInvoice', body: 'form' },
)

export const getInvoiceDetailAction = action<{ orderId: Id }, { shopOrderInvoice: { invoiceStatus: Id, [field: string]: unknown } }>(
  'GET /api/invoice/getOrderInvoice/{orderId}',
  { entry: 'getOrderInvoiceDetail', key: ['orderId'] },
)
