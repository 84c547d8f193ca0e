/*
 * Checks that `tellable` masks within a report of any shape, while `tellableQuery` drops whole
 * fields from an address.
 */
import { expect, test } from 'vitest'
import { tellable, tellableQuery } from './tellable'

test('of a report only what is named goes out, at any depth and within JSON texts', () => {
  const body = { userPwd: 'demo123456', thirdId: 'o-1', unionId: 'u-1', detailAddress: '灵隐路1号', code: '771122', prodIds: [12, 13], page: '1', isOk: true }
  const masked = { userPwd: '***', thirdId: '***', unionId: '***', detailAddress: '***', code: '***', prodIds: [12, 13], page: '1', isOk: true }
  // `list` and `REQ_MESSAGE` aren't named, yet their records are opened and each member is judged
  // by its own name.
  const report = tellable({ ...body, RSPMSG: '13800138000已注册', keyword: '身份证11010519491231002X，卡6222021234567890123', list: [{ smsCode: 771122 }], REQ_MESSAGE: JSON.stringify({ REQ_BODY: body }) })
  expect(report).toEqual({ ...masked, RSPMSG: '***已注册', keyword: '身份证***，卡***', list: [{ smsCode: '***' }], REQ_MESSAGE: JSON.stringify({ REQ_BODY: masked }) })
})

test('of an address only what is named goes out, and no numbers of people', () => {
  // `keyword` is a named field, but masking would change its value, so it goes too.
  expect(tellableQuery({ id: '7', keyword: '13800138000', token: 'abc', code: 'AB12', actId: '3', src: 'https%3A%2F%2Fx' })).toEqual({ id: '7', actId: '3' })
})
