import type { Here } from '@/kit/here'
import { has } from '@/tenant/template'

const red = (text: string) => `<span style="color:#ee0a24">${text}</span>`

/** Puts off what a paid order still asks for. */
export const LATER = has('controlledDrugs') ? '稍后再说' : '稍后再写'

const PRESCRIPTION = 1
const WORDS = {
  prescription: {
    first: `根据政策要求,处方药${red('需先问诊开方才能审核发货,')}请您尽快填写信息,如未填写超过24小时将取消订单`,
    second: `请悉知！ ${red('处方药未补充用药信息将无法发货，')}请务必${red('补充用药信息并进行问诊开方。')}`,
  },
  controlled: {
    first: `根据政策要求，您下单的商品中包含${red('疫情管控药')}，需补充用药信息才能审核发货，请您尽快填写信息。`,
    second: `请悉知！${red('疫情管控药未补充用药信息将无法发货')}，请务必${red('补充用药信息提交审核')}。`,
  },
}

/** Tells who bought medicine what it takes until it can be sent; true when they want to fill that in now. */
export async function wantsInquiry(here: Here, drugType: number) {
  const { first, second } = WORDS[has('controlledDrugs') && drugType !== PRESCRIPTION ? 'controlled' : 'prescription']
  const ask = (title: string, message: string, confirmButtonText: string) =>
    here.confirm({ title, message, allowHtml: true, confirmButtonText, cancelButtonText: LATER })

  if (!has('drugTypes')) return ask('差一步就能审核发货啦', first, '填写信息')
  return await ask('请补充用药信息进行问诊开方', first, '填写信息') || ask('重要提示', second, '立即填写')
}
