import type { Id } from '@/lib/id'
import { unpack } from '@/lib/json'

/** What an item of a form takes. */
export const FORM_ITEM_TYPES = { smsCode: -1, input: 1, option: 2, address: 4, image: 5 } as const

/** The kinds of forms; 0 and 1 are general ones. */
export const RESERVITION_FORM_TYPES = { undef: 0, general: 1, goods: 2, goodsV2: 3, sole: 4 } as const

/** How a reservation stands for the shopper. */
export const APPOINT_FORM_STATUS = {
  enable: 0, noMsg: 1, noConfig: 2, notEnabled: 3, levelNot: 4, isFull: 5, limitThen: 6, timeNotTo: 7, timeThen: 8, useCoupon: 9, noIntegral: 10,
} as const

export interface Address {
  id?: Id
  name?: string
  mobile?: string
  areaName1?: string
  areaName2?: string
  areaName3?: string
  areaName4?: string
  address?: string
}

/** An item as the merchant set it up. */
export interface ItemDefinition {
  keyId?: Id
  configName: string
  configType: number
  configNameType?: Id
  /** The choices, joined by "；", or the address of an example picture. */
  configVal?: string
  remark?: string
  /** 1 when it must be filled in. */
  status?: number
  value?: string
}

export interface FormItem extends ItemDefinition { options: string[], value: string }

export interface Sku {
  id: Id
  /** The ids of its values, joined by ">"; goods of one kind have none. */
  specPath?: Id
  stock: number
  skuName: string
}

/** A form as a merchant's page holds it. */
export interface FormRecord {
  formType?: number
  appointInfoId?: Id
  keyList?: string | ItemDefinition[]
  prodId?: Id
  prodName?: string
  skuKeys?: { id: number, specName: string, vals: { id: number, specVal: string }[] }[]
  skuList?: Sku[]
  startTime?: string
  endTime?: string
  agreementStatus?: number
  agreementName?: string
  agreementContent?: string
  linkInfo?: { sysUrlId?: Id, definedUrl?: string }
}

/** The settings of the widget around a form. */
export interface FormLook {
  submitText?: string
  historyText?: string
  /** 1 the colour, 2 the picture. */
  formBgMode?: number
  formBgColor?: string
  formBgImage?: string
  formBtmBgColor?: string
  tipTxt?: string
  shareIcon?: string
  shareDesc?: string
  showAgree?: number
  agreementName?: string
}

/** The items to fill in. What the shopper has entered stays when the merchant's definitions come anew; else a choice begins with its first option. */
export function itemsOf(keyList: FormRecord['keyList'], before: FormItem[] = [], { beginsChosen = true } = {}): FormItem[] {
  return (unpack(keyList) ?? []).map(definition => {
    const options = definition.configType === FORM_ITEM_TYPES.option ? definition.configVal?.split('；').filter(Boolean) ?? [] : []
    const entered = before.find(({ keyId }) => keyId === definition.keyId)
    return { ...definition, options, value: entered?.value || definition.value || (beginsChosen && options[0]) || '' }
  })
}

const VERBS: Record<number, string> = { [-1]: '请填写', 1: '请填写', 2: '请选择', 4: '请选择', 5: '请上传' }

/** What is still missing, as the shopper should read it. */
export function missingIn(items: FormItem[], address?: Address): string | undefined {
  const empty = items.find(({ status, configType, value }) =>
    status === 1 && (configType === FORM_ITEM_TYPES.address ? !address?.id : !value))
  return empty && `${VERBS[empty.configType] ?? ''}${empty.configName}`
}

export const addressText = ({ areaName1 = '', areaName2 = '', areaName3 = '', areaName4 = '', address = '' }: Address = {}) =>
  areaName1 + areaName2 + areaName3 + areaName4 + address

/** What every form sends; the address and a picture's code travel beside the items. */
export const answersOf = (items: FormItem[], address?: Address) => ({
  paramValList: items
    .filter(({ configType }) => configType !== FORM_ITEM_TYPES.address && configType !== FORM_ITEM_TYPES.smsCode)
    .map(({ keyId, configName, configType, configNameType, value }) => ({ keyId, userDefinedName: configName, configType, configNameType, value })),
  addressId: address?.id,
  address: addressText(address),
})

/** Why a form can't be sent. */
export const REASONS: Record<number, string | undefined> = {
  [APPOINT_FORM_STATUS.noMsg]: '无预约信息',
  [APPOINT_FORM_STATUS.noConfig]: '无预约配置',
  [APPOINT_FORM_STATUS.notEnabled]: '表单未启用，请稍后再试',
  [APPOINT_FORM_STATUS.levelNot]: '你暂未获得预约资格，请查看规则详情',
  [APPOINT_FORM_STATUS.isFull]: '该预约名额已满',
  [APPOINT_FORM_STATUS.limitThen]: '会员预约次数已满~',
  [APPOINT_FORM_STATUS.timeThen]: '预约已结束',
}

const { enable, levelNot, isFull, limitThen, useCoupon } = APPOINT_FORM_STATUS

/** The words on a general form's button, and whether it can be pressed. */
export function buttonOf({ state = -1, hasOrder, submitText }: { state?: number, hasOrder?: boolean, submitText?: string }) {
  const isOpen = state === enable || state === useCoupon
  if (hasOrder && (isOpen || state === levelNot || state === isFull || state === limitThen)) return { text: '已预约', isReady: false }
  return { text: isOpen ? submitText || '确认预约' : REASONS[state] ?? '确定预约', isReady: isOpen }
}
