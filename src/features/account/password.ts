import { formValidator } from '@/lib/validate'

const DIFFERENT = '两次密码输入不一致'

/** A new password, typed twice. */
export const newPasswordRules = (typed: { password: string }) => ({
  password: formValidator('新密码').required('请输入新密码').check(text => text.length <= 12, '密码长度必须在12位之内'),
  confirmPwd: formValidator('新密码').required(DIFFERENT).check(text => text === typed.password, DIFFERENT),
})

/** The number and code that the second page of a password reset sends along. They leave the phone with the reset, done or not. */
export const RESET_PHONE = 'reset_login_password_phone'
export const RESET_SMS = 'reset_login_password_sms'
