/*
 * Keeps the records of a shopper's children: blank ones for the form, the rules the form must
 * meet, and the calls that list, save and remove them. The shape `kid` underlies both a new record
 * and those read from the gateway, so a field added there reaches both.
 */
import { identity, request } from '@/gateway'
import { isRecord } from '@/lib/json'
import { hold, type Held } from '@/lib/shape'
import { formValidator } from '@/lib/validate'
import { deed } from '@/store/deed'

const kid = {
  /** Missing until the gateway has the child. */
  babyId: String,
  name: '',
  age: '',
  birthday: '',
  clothesSize: '',
  height: '',
  /** "1" a boy, "2" a girl. */
  sex: '',
  shoesSize: '',
}
export interface Kid extends Held<typeof kid> {}

export const newKid = () => hold(kid, {})

export const SEXES = [{ text: '男', number: '1' }, { text: '女', number: '2' }]
export const sexText = (sex: string) => SEXES.find(({ number }) => number === sex)?.text ?? ''

/**
 * The message keeps `:name` as a placeholder: `needed('宝贝性别', '选择')` asks with "请选择:name", and
 * without a verb it is "请输入:name".
 */
export const needed = (name: string, verb = '输入') => formValidator(name).required(`请${verb}:name`)

export const kidRules = {
  name: needed('宝贝昵称'), age: needed('宝贝年龄'), birthday: needed('宝贝生日'), clothesSize: needed('宝贝衣码'), height: needed('宝贝身高'),
  sex: needed('宝贝性别', '选择'), shoesSize: needed('宝贝鞋码', '选择'),
}

/** With whatever else the gateway keeps of a child: a save writes the whole record. */
const storedKid = (value: unknown): Kid | undefined => isRecord(value) ? { ...value, ...hold(kid, value) } : undefined

/** The shopper's children. */
export const fetchKids = async () => (await request('POST /api/exclusiveUser/getBabyList', {
  body: 'form', data: { merchantId: identity().merchantId }, holds: { list: [storedKid] },
})).list

/**
 * Spaces around a birthday don't count, but names must match exactly.
 */
const isSame = (one: Kid, other: Kid) => one.name === other.name && one.birthday.trim() === other.birthday.trim()

export const saveKid = deed(({ babyId = 'new' }: Kid) => `child ${babyId}`, (data: Kid) => request('POST /api/exclusiveUser/saveBaby', { data }), {
  done: '宝贝信息已保存',
  // A new child has no id to look for, so name and birthday must do. For a known child a match
  // would prove nothing, as it was listed before the change too.
  look: async saved => !saved.babyId && (await fetchKids()).some(known => isSame(known, saved)) ? {} : undefined,
})

export const removeKid = (babyId: string) => request('POST /api/exclusiveUser/deleteBaby', { body: 'form', data: { babyId } })
