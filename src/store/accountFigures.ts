/*
 * Asks the gateway for the shopper's figures and shares the answer through `sharedAnswer`.
 */
import { MEMBERS, request } from '@/gateway'
import type { Held } from '@/lib/shape'
import { ofMember, sharedAnswer } from './sharedAnswer'

/**
 * Serves as the request's `holds` and as the source of `AccountFigures`, so a field added here
 * reaches both.
 */
const figures = {
  virtualAmt: Number,
  cashAmt: Number,
  integralAmt: Number,
  couponNum: Number,
  virtualName: String,
  unread: Number,
}
export interface AccountFigures extends Held<typeof figures> {}

/** What the shopper has: balances in cents, points and coupons. */
export const useAccountFigures = sharedAnswer(ofMember(() =>
  request('POST /merchantAccount/app/getMerchantAccountInf', { ...MEMBERS, body: 'envelope', holds: figures })))
