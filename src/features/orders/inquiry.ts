import { udeskLinkClick } from '@/builder/links'
import { launchServer } from '@/features/service'
import { formatDate } from '@/lib/date'
import { detailStatus } from './detail'
import { paidText } from './order'
import type { OrderDetail } from './records'

/** Asks customer service about an order. */
export const askAboutOrder = ({ order, goods }: OrderDetail) => launchServer({
  order: {
    orderNo: order.orderId,
    orderTitle: goods.map(({ name }) => name).join('、'),
    orderPrice: paidText(order.actualAmt, goods),
    orderStatus: detailStatus(order),
    orderPayTime: formatDate(order.payTime),
    orderTime: formatDate(order.createTime),
  },
  onLink: udeskLinkClick,
})
