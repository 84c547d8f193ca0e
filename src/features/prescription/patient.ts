/*
 * Describes a patient, checks the form's fields and reads sex and age from the ID number. The
 * tenant's `patientContacts` decides in both `newPatient` and `patientProblem` whether weight and
 * emergency contact take part, so the two must stay in step.
 */
import { Id } from '@/lib/id'
import { maybe, type Held } from '@/lib/shape'
import { formValidator, validate } from '@/lib/validate'
import { handOff } from '@/store/handOff'
import { has } from '@/tenant/template'

/** Somebody for whom the shopper buys medicine. */
export const patient = {
  id: maybe(Id),
  name: '',
  /** Of the ID card. */
  number: '',
  mobile: '',
  healthInfo: '',
  relationTag: Number,
  weight: String,
  emergencyContact: String,
  emergencyContactNumber: String,
}
export interface Patient extends Held<typeof patient> {}

/** A patient on their way to the form that changes them. */
export const editedPatient = handOff('patientsData', patient)

export const RELATIONS = ['本人', '家庭成员', '亲戚']

export const newPatient = (): Patient => ({
  name: '', number: '', mobile: '', healthInfo: '',
  ...has('patientContacts') && { weight: '', emergencyContact: '', emergencyContactNumber: '' },
})

/**
 * Checks the form only: six digits, a year from 1800 to 2099, month, day, three digits and a last
 * digit or X. Month 13 fails, but 31 February passes.
 */
const ID_NUMBER = /^[1-9]\d{5}(18|19|20)\d{2}(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dXx]$/

/** What is wrong with a patient's record, if anything. */
export function patientProblem(patient: Patient): string | undefined {
  const given = (message: string) => formValidator('').required(message)
  return validate({
    name: given('请填写姓名'),
    number: given('请填写正确的身份证号').check(text => ID_NUMBER.test(text), '请填写正确的身份证号'),
    mobile: given('请填写正确的手机号').phone('请填写正确的手机号'),
    ...has('patientContacts') && {
      weight: given('请填写用药人体重'),
      emergencyContact: given('请填写紧急联系人'),
      emergencyContactNumber: given('请填写紧急联系人正确的手机号').phone('请填写紧急联系人正确的手机号'),
    },
  }, patient)[0]?.message
}

/** What an ID number tells: 男, 32岁. */
export function personOf(number: string, today = new Date()): { sex: string, age: number } | undefined {
  // Only the length is checked here, so a number still being typed gives undefined.
  if (number.length !== 18) return
  const [year, month, day] = [number.slice(6, 10), number.slice(10, 12), number.slice(12, 14)].map(Number) as [number, number, number]
  // `getMonth` counts from 0, the number's months from 1. The birthday itself already counts.
  const hadBirthday = today.getMonth() + 1 > month || today.getMonth() + 1 === month && today.getDate() >= day
  // The 17th digit is odd for men. With 2 there and a birth on 1993-05-21, 20 May 2026 gives 女 and
  // 2026 - 1993 - 1 = 32.
  return { sex: Number(number[16]) % 2 ? '男' : '女', age: today.getFullYear() - year - (hadBirthday ? 0 : 1) }
}
