/*
 * Runs one form through `validate`, changing a few fields of a valid set at a time, and checks how
 * typed mobile numbers are reduced to digits.
 */
import { expect, test } from 'vitest'
import { formValidator, mobileDigits, validate } from './validate'

/**
 * The order of rules matters, as only the first failure of a field is told: `12345` fails both
 * length and a later rule only if that one rejects it, and `12345a` gets past the length to fail
 * as an integer.
 */
const form = {
  mobile: formValidator('手机号').required().phone(),
  code: formValidator('验证码').required('请输入验证码').string(6, 6, ':name长度为6位').integer(),
  email: formValidator('邮箱').email(),
  idcard: formValidator('身份证号').idcard(),
  password: formValidator('密码').string(6, 20).check(text => !text.includes(' '), ':name不能有空格'),
}
const good = { mobile: '13912345678', code: '123456', email: 'li.lei@mail.shop.cn', idcard: '11010519491231002x', password: 'demo123456' }

test.each([
  [{}, []],
  [{ email: '', idcard: undefined }, []],
  [{ mobile: '  ' }, ['手机号是必填项']],
  [{ mobile: '12912345678', code: '' }, ['请输入正确的手机号', '请输入验证码']],
  [{ mobile: 1391234567, code: '12345' }, ['请输入正确的手机号', '验证码长度为6位']],
  [{ code: '12345a' }, ['验证码必须为整数']],
  [{ email: 'li@mail', idcard: '1234567890123456' }, ['请输入正确的邮箱', '请输入正确的身份证号']],
  [{ email: 'lin+fapiao@shop.online' }, []],
  [{ email: '.lin@shop.cn' }, ['请输入正确的邮箱']],
  [{ password: '12345' }, ['密码的长度必须在6到20之间']],
  [{ password: 'a b c d' }, ['密码不能有空格']],
])('%j gives %j', (change, messages) => {
  expect(validate(form, { ...good, ...change }).map(problem => problem.message)).toEqual(messages)
})

// The country's code goes only when a whole number follows it, so a half-typed `8613` stays.
test.each([
  ['138 0013 8000', '13800138000'],
  ['+86 138-0013-8000', '13800138000'],
  ['0086１３８００１３８０００', '13800138000'],
  ['8613', '8613'],
  ['138001380001', '13800138000'],
])('takes %s as %s', (text, digits) => {
  expect(mobileDigits(text)).toBe(digits)
})
