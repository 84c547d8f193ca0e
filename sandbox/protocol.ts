import { readOwnTenant } from '../tenants/read'

const { SIGN, DEFAULT_GUEST_TOKEN, DEFAULT_MERCHANT_ID } = readOwnTenant().deployment

/** Who isn't known. */
export const DEFAULT_GUEST = { token: DEFAULT_GUEST_TOKEN, merchantId: DEFAULT_MERCHANT_ID }

/** The gateway's path on the tenant's host. */
export const GATEWAY = '/zuul/ve-dero-vevevo-zadoda'

export class Refusal extends Error {
  constructor(readonly code: string, message: string, readonly fields: object = {}) {
    super(message)
  }
}

export const envelope = (code: string, message: string, fields: object = {}) =>
  ({ REP_BODY: { RSPCOD: code, RSPMSG: message, ...fields } })

/** Reads a body by its content type; a form envelope gives the parameters it carries. */
export function readBody(text: string, type = ''): Record<string, any> {
  if (!text) return {}
  if (type.includes('json')) return JSON.parse(text)
  const form = Object.fromEntries(new URLSearchParams(text))
  if (!form.REQ_MESSAGE) return form
  const { REQ_BODY, REQ_HEAD } = JSON.parse(form.REQ_MESSAGE)
  if (REQ_HEAD?.SIGN !== SIGN) throw new Refusal('900104', '签名错误')
  return REQ_BODY
}

/** One page of a list, the way that every list is answered. */
export const pageOf = <T>(all: T[], { page = '1', pageSize = '10' }: Record<string, any>) => ({
  list: all.slice((Number(page) - 1) * Number(pageSize), Number(page) * Number(pageSize)),
  page: Number(page),
  totalSize: all.length,
})
