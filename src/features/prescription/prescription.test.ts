/*
 * Checks the patient's form, the age from an ID number and the questions about an illness. Each
 * case changes a few fields of a valid record, so that the expected message can come from nothing
 * else. The expectations count on `drugTypes` and `patientContacts` being on.
 */
import { expect, test } from 'vitest'
import { patientProblem, personOf } from './patient'
import { answersProblem, answersSent, DRUG_TYPE, NO, YES, type Answers } from './questions'

const patient = { name: '林小满', number: '33010619930521002x', mobile: '13800138000', healthInfo: '', weight: '50', emergencyContact: '林妈妈', emergencyContactNumber: '13900139000' }

test.each([
  [{}, undefined],
  [{ name: '  ' }, '请填写姓名'],
  [{ number: '330106199313210021' }, '请填写正确的身份证号'],
  [{ number: '330106199302310021' }, undefined],
  [{ mobile: '23800138000' }, '请填写正确的手机号'],
  [{ weight: '' }, '请填写用药人体重'],
  [{ emergencyContactNumber: '1390013900' }, '请填写紧急联系人正确的手机号'],
])('a patient with %j: %s', (fields, problem) => {
  expect(patientProblem({ ...patient, ...fields })).toBe(problem)
})

test('a birthday counts from the morning on', () => {
  // Month 4 is May, so this is the day before the birthday.
  expect(personOf(patient.number, new Date(2026, 4, 20))).toEqual({ sex: '女', age: 32 })
  expect(personOf(patient.number, new Date(2026, 4, 21))).toEqual({ sex: '女', age: 33 })
  expect(personOf('3301')).toBeUndefined()
})

const answers: Answers = { riskArea: NO, fever: NO, temperature: YES, comefrom: '0', otherSistutation: '', symptom: '1', isDiagnosed: YES, diseases: ['感冒'], disease: ' 咽炎' }

test('the questions depend on the medicine', () => {
  const unasked = { ...answers, comefrom: '', symptom: '' }
  // Source and symptom are asked only for types above 1, so leaving them empty does no harm here.
  expect(answersProblem(unasked, DRUG_TYPE.prescription)).toBeUndefined()
  expect(answersProblem(unasked, DRUG_TYPE.epidemic)).toBe('请选择用药患者来源')
  expect(answersProblem({ ...answers, comefrom: '4' }, DRUG_TYPE.both)).toBe('请输入其他密切接触史')
  expect(answersProblem({ ...answers, isDiagnosed: undefined }, DRUG_TYPE.epidemic)).toContain('仅针对复诊')
  // A typed disease of blanks is trimmed away and counts as none.
  expect(answersProblem({ ...answers, diseases: [], disease: ' ' }, DRUG_TYPE.prescription)).toContain('请添加')
  // The typed 咽炎 is sent although it was never added, without its blank.
  expect(answersSent(answers, DRUG_TYPE.prescription)).toEqual({ disease: '感冒、咽炎', comefrom: '0', otherSistutation: '', symptom: '1' })
  // YES is 0, yet the gateway gets 1 for a diagnosis and 2 for none.
  expect(answersSent(answers, DRUG_TYPE.both)).toMatchObject({ isGotodoctor: 1, fever: NO, temperature: YES })
})
