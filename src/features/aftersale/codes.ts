/** How a request for money back stands. */
export const REFUND_ORDER_STATUS = { pending: 1, doing: 2, agree: 3, refuse: 4, close: 5 } as const

/** The steps that shopper, merchant and system take, as a request's log names them. */
export const REFUND_SERVICE_STATUS = {
  buyerApplyRefund: 1,
  sellerAgreeRefund: 2,
  sellerOvertimeHandle: 3,
  sellerAgreeReturnGoods: 4,
  /** The merchant took too long, so the system agreed to take the goods back. */
  systemAgreeRefund: 5,
  sellerRefusedRefund: 6,
  sellerRefusedReturnGoods: 7,
  buyerReturnedGoods: 8,
  buyerOvertimeHandle: 9,
  buyerApplyRefundAgain: 10,
  buyerRevokeApply: 11,
  buyerAssembleFail: 12,
  sellerOverTime: 13,
  sellerReceivingGoods: 14,
  waitCourierPickUp: 15,
  /** The parcel could not be stopped on its way to the shopper. */
  interceptionFailed: 17,
  manualRefund: 18,
} as const

export const SERVICE_TYPE = { refund: 1, return: 2 } as const

/** The money has arrived. */
export const REFUNDED = 3
