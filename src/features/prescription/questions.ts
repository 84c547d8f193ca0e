import { has } from '@/tenant/template'

/** What kind of medicine an order holds: 1 on prescription, 2 watched during epidemics, 3 both. */
export const DRUG_TYPE = { prescription: 1, epidemic: 2, both: 3 } as const

export const YES = 0
export const NO = 1
export const YES_NO = [{ name: YES, text: '是' }, { name: NO, text: '否' }]

export const OTHER_SOURCE = '4'
export const SOURCES = [
  { name: '0', text: '无' },
  { name: '1', text: '来自中高风险地区' },
  { name: '2', text: '14天内到过中高风险地区' },
  { name: '3', text: '与来自中高风险地区人员密切接触' },
  { name: '5', text: '高中风险地区所在县（市、区）的其他低分险区' },
  { name: OTHER_SOURCE, text: '其他' },
]
export const SYMPTOMS = ['发热', '咳嗽', '咽痛', '乏力', '嗅觉及味觉障碍', '其他'].map((text, index) => ({ name: String(index + 1), text }))

export interface Answers {
  riskArea: number
  fever: number
  temperature: number
  comefrom: string
  otherSistutation: string
  symptom: string
  /** Whether a hospital has found the illness before; undefined until it is answered. */
  isDiagnosed?: number
  diseases: string[]
  /** One that the shopper has typed, but not added. */
  disease: string
}

const allDiseases = ({ diseases, disease }: Answers) => [...diseases, disease.trim()].filter(Boolean)

export const asksEpidemic = (drugType: number) => has('drugTypes') && drugType > DRUG_TYPE.prescription
/** Since there are contacts to name, everybody is asked for the diagnosis. */
export const asksDiagnosis = (drugType: number) => has('drugTypes') && (has('patientContacts') || drugType !== DRUG_TYPE.epidemic)
export const asksDisease = (drugType: number) => !has('drugTypes') || asksDiagnosis(drugType)

/** What is still to be answered, if anything. */
export function answersProblem(answers: Answers, drugType: number): string | undefined {
  const isNew = has('patientContacts')
  if (isNew && asksEpidemic(drugType)) {
    if (!answers.comefrom) return '请选择用药患者来源'
    if (answers.comefrom === OTHER_SOURCE && !answers.otherSistutation.trim()) return '请输入其他密切接触史'
    if (!answers.symptom) return '请选择用药者症状'
  }
  if (asksDiagnosis(drugType) && answers.isDiagnosed === undefined)
    return isNew ? '线上问诊开方仅针对复诊，未确诊疾病请申请退款后，前往线下购药' : '请选择是否已在医院确诊相关疾病？'
  if (asksDisease(drugType) && !allDiseases(answers).length)
    return isNew ? '请添加线下已确诊的疾病，未确诊疾病请申请退款后，前往线下购药' : '请添加线下确诊疾病'
}

/** The answers as the gateway takes them. */
export function answersSent(answers: Answers, drugType: number) {
  const { riskArea, fever, temperature, comefrom, otherSistutation, symptom, isDiagnosed } = answers
  return {
    disease: allDiseases(answers).join('、'),
    ...has('patientContacts') && { comefrom, otherSistutation, symptom },
    ...asksEpidemic(drugType) && { riskArea, fever, temperature },
    ...asksEpidemic(drugType) && has('patientContacts') && { isGotodoctor: isDiagnosed === YES ? 1 : 2 },
  }
}
