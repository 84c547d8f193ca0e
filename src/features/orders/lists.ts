/*
 * Names the order lists and the filter each one asks the gateway with.
 */
import { DELIVERY_STATUS, STORE_ORDER_COMMENT_STATUS, STORE_ORDER_STATUS } from './codes'

const { all, toPay, toSend, toGet } = STORE_ORDER_STATUS

/**
 * By default a list holds orders without a comment, whatever their delivery; toGet and toComment
 * share a status and differ in deliveryStatus, 1 against 2.
 */
const list = (title: string, status: number, isComment: number = STORE_ORDER_COMMENT_STATUS.no, deliveryStatus: number = DELIVERY_STATUS.all) =>
  ({ title, filter: { status, isComment, deliveryStatus } })

/** The lists of a shopper's orders, as their tabs follow each other. */
export const ORDER_LISTS = {
  all: list('全部', all, STORE_ORDER_COMMENT_STATUS.all),
  toPay: list('待付款', toPay),
  toSend: list('待发货', toSend),
  toGet: list('待收货', toGet, STORE_ORDER_COMMENT_STATUS.no, DELIVERY_STATUS.toGet),
  toComment: list('待评价', toGet, STORE_ORDER_COMMENT_STATUS.no, DELIVERY_STATUS.completed),
}
