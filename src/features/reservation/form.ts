import { regionText, type Address } from '@/features/checkout'
import { Id } from '@/lib/id'
import { maybe, type Held } from '@/lib/shape'

/** What an item of a form takes. */
export const ITEM_TYPE = { smsCode: -1, input: 1, option: 2, address: 4, image: 5 } as const

/** The kinds of forms; 0 is a general one, too. */
export const FORM_TYPE = { general: 1, goods: 2, draw: 3, application: 4 } as const

/** How a form stands for the shopper. */
export const FORM_STATE = {
  open: 0, unknown: 1, notSetUp: 2, off: 3, levelTooLow: 4, full: 5, usedUp: 6, early: 7, over: 8, takesCoupon: 9, fewPoints: 10,
} as const

/** An item as the merchant set it up. */
const definition = {
  keyId: maybe(Id),
  configName: '',
  configType: 0,
  configNameType: Number,
  /** The choices, joined by "；", or the address of an example picture. */
  configVal: '',
  remark: '',
  /** 1 when it must be filled in. */
  status: 0,
  /** What the shopper has sent before. */
  value: '',
}
interface ItemDefinition extends Held<typeof definition> {}

export interface FormItem extends ItemDefinition { options: string[] }

/** One kind of the goods that a form is about. Merchants who don't count them have them. */
const sku = { id: Id, specPath: '', stock: 1, skuName: '' }
export interface Sku extends Held<typeof sku> {}

/** A form as a merchant's page or the gateway holds it. */
export const formRecord = {
  formType: 0,
  appointInfoId: Id,
  keyList: [definition],
  prodId: maybe(Id),
  prodName: '',
  skuKeys: [{ id: Id, specName: '', vals: [{ id: Id, specVal: '' }] }],
  skuList: [sku],
  startTime: String,
  endTime: String,
  /** The agreement has to be accepted. */
  agreementStatus: false,
  agreementName: '',
  agreementContent: '',
  linkInfo: { sysUrlId: Id, definedUrl: '' },
}
export interface FormRecord extends Held<typeof formRecord> {}

/** The settings of the widget around a form. */
export const formLook = {
  submitText: '',
  historyText: '',
  /** 1 the colour, 2 the picture. */
  formBgMode: 1,
  formBgColor: '',
  formBgImage: '',
  formBtmBgColor: '',
  tipTxt: '',
  shareIcon: '',
  shareDesc: '',
  showAgree: false,
  agreementName: '',
}
export interface FormLook extends Held<typeof formLook> {}

/** The items to fill in. What the shopper has entered stays when the merchant's definitions come anew; else a choice begins with its first option. */
export function itemsOf(definitions: ItemDefinition[], before: FormItem[] = [], { beginsChosen = true } = {}): FormItem[] {
  return definitions.map(definition => {
    const options = definition.configType === ITEM_TYPE.option ? definition.configVal.split('；').filter(Boolean) : []
    const entered = before.find(({ keyId }) => keyId === definition.keyId)
    return { ...definition, options, value: entered?.value || definition.value || (beginsChosen && options[0]) || '' }
  })
}

/** What is said of goods that are all gone. Reserving takes them away, registering for a draw doesn't. */
export const goneText = ({ formType }: Pick<FormRecord, 'formType'>) => formType === FORM_TYPE.draw ? '暂时缺货' : '已约满'

/** Why the goods can't be had as they are chosen. */
export function skuProblem(sku: Sku | undefined, form: Pick<FormRecord, 'formType' | 'skuList'>): string | undefined {
  if (!form.skuList.some(({ stock }) => stock > 0)) return `该商品${goneText(form)}`
  if (!sku) return '请选择商品规格'
  return sku.stock > 0 ? undefined : `该规格${goneText(form)}，请换一个`
}

const VERBS: Record<number, string> = { [-1]: '请填写', 1: '请填写', 2: '请选择', 4: '请选择', 5: '请上传' }

/** The first item that must be filled in and isn't. */
export const missingIn = (items: FormItem[], address?: Partial<Address>) => items.find(({ status, configType, value }) =>
  status === 1 && (configType === ITEM_TYPE.address ? !address?.id : !value))

/** How the shopper is asked for an item. */
export const askFor = ({ configType, configName }: FormItem) => `${VERBS[configType] ?? ''}${configName}`

export const addressText = (address: Partial<Address> = {}) => regionText(address) + (address.address ?? '')

/** What every form sends; the address and a picture's code travel beside the items. */
export const answersOf = (items: FormItem[], address?: Partial<Address>) => ({
  paramValList: items
    .filter(({ configType }) => configType !== ITEM_TYPE.address && configType !== ITEM_TYPE.smsCode)
    .map(({ keyId, configName, configType, configNameType, value }) => ({ keyId, userDefinedName: configName, configType, configNameType, value })),
  addressId: address?.id,
  address: addressText(address),
})

/** Why a form can't be sent. */
export const REASONS: Record<number, string | undefined> = {
  [FORM_STATE.unknown]: '无预约信息',
  [FORM_STATE.notSetUp]: '无预约配置',
  [FORM_STATE.off]: '表单未启用，请稍后再试',
  [FORM_STATE.levelTooLow]: '你暂未获得预约资格，请查看规则详情',
  [FORM_STATE.full]: '该预约名额已满',
  [FORM_STATE.usedUp]: '会员预约次数已满~',
  [FORM_STATE.over]: '预约已结束',
}

const { open, levelTooLow, full, usedUp, takesCoupon } = FORM_STATE

/** The words on a general form's button, and whether it can be pressed. */
export function buttonOf({ state, hasOrder, submitText }: { state: number, hasOrder: boolean, submitText: string }) {
  const isOpen = state === open || state === takesCoupon
  if (hasOrder && (isOpen || state === levelTooLow || state === full || state === usedUp)) return { text: '已预约', isReady: false }
  return { text: isOpen ? submitText || '确认预约' : REASONS[state] ?? '确定预约', isReady: isOpen }
}
