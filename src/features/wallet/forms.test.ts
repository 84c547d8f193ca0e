/*
 * Checks the wallet's typed input: names and identity numbers by the first complaint they raise,
 * amounts by how they are rounded.
 */
import { expect, test } from 'vitest'
import { validate } from '@/lib/validate'
import { wholeCents } from './amount'
import { certificationForm } from './certification'

// "𠮷" has a `length` of 2 but counts as one character, so it is too short.
test.each([
  ['', '', '姓名是必填项'],
  ['林', '', '姓名长度输入有误哦'],
  ['Lin', '', '姓名不符合中文格式哦'],
  ['林·', '', '姓名不符合中文格式哦'],
  ['𠮷', '', '姓名长度输入有误哦'],
  ['阿'.repeat(21), '', '姓名长度输入有误哦'],
  ['买买提·吐尔逊江·𠮷', '', '身份证号是必填项'],
  ['古丽·买', '', '身份证号是必填项'],
  ['林小满', '3301061993052100', '请输入正确的身份证号'],
  ['林小满', '33010619930521002x', undefined],
])('the name "%s" with the number "%s": %s', (idCardName, idCardNo, message) => {
  expect(validate(certificationForm, { idCardName, idCardNo })[0]?.message).toBe(message)
})

// "12." stays as it is, so that the shopper can type on.
test.each([['1.239', '1.24'], ['5.678', '5.68'], ['12.', '12.'], ['12.30', '12.30'], ['0.29', '0.29']])('%s is typed as %s', (typed, kept) => {
  expect(wholeCents(typed)).toBe(kept)
})
