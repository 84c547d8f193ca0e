/*
 * Puts secrets into named fields, free text and nested JSON text, then checks that none survives
 * `maskedJson` while harmless values do.
 */
import { expect, test } from 'vitest'
import { maskedJson } from './mask'

test('secrets stay on the phone, at any depth and within JSON texts', () => {
  const body = { userPwd: 'demo123456', token: 'abc', mobile: '13800138000', note: '回电13800138000', SIGN: 'f00', prodId: 12, page: '1' }
  const report = {
    ...body,
    param: '771122',
    params: { code: 'SHANYE100' },
    failure: { code: '900003' },
    paramStr: 'sign=zz9',
    REQ_MESSAGE: JSON.stringify({ REQ_BODY: { ...body, list: [{ smsCode: 771122 }] } }),
    name: '330102199305211234',
    account: 6222021234567890123,
    base64: 'iVBOR',
    head: 'data:image/png;base64,iVBOR',
    orderId: '20240501000012345678',
  }
  const text = maskedJson(report)
  // The bank card is too large for an exact number, so only its first digits are looked for.
  for (const secret of ['demo123456', 'abc', '13800138000', 'f00', '771122', '330102199305211234', '62220212', 'iVBOR', 'SHANYE100', 'zz9'])
    expect(text).not.toContain(secret)
  // The order id stays because its 20 digits are longer than any personal number matched, and
  // `900003` because a six-digit `code` counts as a result.
  expect(JSON.parse(text)).toMatchObject({ prodId: 12, page: '1', note: '回电***', orderId: report.orderId, failure: { code: '900003' } })
  expect(JSON.parse(JSON.parse(text).REQ_MESSAGE).REQ_BODY).toMatchObject({ prodId: 12, token: '***' })
})
