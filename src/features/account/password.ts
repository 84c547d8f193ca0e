import { EVERYBODY, MEMBERS, request } from '@/gateway'
import { formValidator } from '@/lib/validate'
import { deed } from '@/store/deed'
import { handOff } from '@/store/handOff'

const DIFFERENT = '两次密码输入不一致'

/** A new password, typed twice. */
export const newPasswordRules = (typed: { password: string }) => ({
  password: formValidator('新密码').required('请输入新密码').check(text => text.length <= 12, '密码长度必须在12位之内'),
  confirmPwd: formValidator('新密码').required(DIFFERENT).check(text => text === typed.password, DIFFERENT),
})

/** The number, and the code sent there, by which a forgotten password is replaced on the next page. */
export const provenNumber = handOff('reset_login_password', { userMobile: '', smsCode: '' })

/** The forms say beside their fields what the gateway refuses. */
const FORM = { quiet: true, body: 'envelope' } as const

export const sendForgottenSms = (userMobile: string) => request('POST /login/app/sendResetPwdSms', { ...EVERYBODY, ...FORM, data: { userMobile } })

const done = '密码修改成功'

export const replaceForgotten = deed('password', (data: { userMobile: string, userPwd: string, smsCode: string }) =>
  request('POST /login/app/resetPwd', { ...EVERYBODY, ...FORM, data }), { done, again: 'harmless' })

export const changePassword = deed('password', (data: { oldPwd: string, newPwd: string }) =>
  request('POST /login/app/updateLoginPassword', { ...MEMBERS, ...FORM, data }), { done, again: ['密码可能已经修改成功。', '仍要修改'] })
