import type { Shop } from './shop'

/** The gateway's path on the tenant's host. */
export const GATEWAY = '/zuul/ve-dero-vevevo-zadoda'

export interface Call {
  /** The texts that stand for `:name` in the endpoint's path. */
  params: Record<string, string>
  query: Record<string, string>
  /** The body's fields, whether they came as JSON, as a form or in a form envelope. */
  data: Record<string, any>
  headers: Record<string, string | undefined>
  shop: Shop
}

/** Answers a call with the body's fields; throws a `Refusal` to answer with another result code. */
export type Endpoint = (call: Call) => object | void | Promise<object | void>

/** Endpoints by method and path: `'GET /api/goods/:id'`. */
export type Endpoints = Record<string, Endpoint>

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
  return form.REQ_MESSAGE ? JSON.parse(form.REQ_MESSAGE).REQ_BODY : form
}
