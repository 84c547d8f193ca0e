/** What has become of an order. `all` only asks for lists. */
export const STORE_ORDER_STATUS = {
  all: -1, close: 0, toPay: 1, toSend: 2, toGet: 3, completed: 4,
  /** A group buys together: it still waits for others, is complete, has failed. */
  inSpelling: 21, groupSuccess: 22, groupFail: 23,
} as const

export const STORE_ORDER_COMMENT_STATUS = { all: -1, no: 0, yes: 1 } as const

/** Whether a sent order still waits for the shopper to receive it. */
export const DELIVERY_STATUS = { all: -1, toGet: 1, completed: 2 } as const

/** What has become of one line of an order. */
export const ORDER_DETAIL_PRODUCT_STATUS = { awaitSend: 1, send: 2, comment: 3, completed: 4 } as const

/** How far the shopper's request for money back for a line is. */
export const ORDER_PRODUCT_SERVICE_STATUS = { noSales: 0, pending: 1, processing: 2, completed: 3, refuse: 4 } as const

export const ORDER_TYPE = { normal: 1, appoint: 2, noService: 4, giftCard: 5 } as const
