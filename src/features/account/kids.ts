import { identity, oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import { personal } from '@/lib/personal'
import { shared } from '@/lib/shared'
import { formValidator } from '@/lib/validate'

export interface Kid {
  babyId: Id
  name: string
  age: string
  birthday: string
  clothesSize: string
  height: string
  /** "1" a boy, "2" a girl. */
  sex: string
  shoesSize: string
}

export const SEXES = [{ text: '男', number: '1' }, { text: '女', number: '2' }]
export const sexText = (sex: string) => SEXES.find(({ number }) => number === String(sex))?.text ?? ''

export const needed = (name: string, verb = '输入') => formValidator(name).required(`请${verb}:name`)

export const kidRules = {
  name: needed('宝贝昵称'), age: needed('宝贝年龄'), birthday: needed('宝贝生日'), clothesSize: needed('宝贝衣码'), height: needed('宝贝身高'),
  sex: needed('宝贝性别', '选择'), shoesSize: needed('宝贝鞋码', '选择'),
}

export const newKid = (): Omit<Kid, 'babyId'> => ({ name: '', age: '', birthday: '', clothesSize: '', height: '', sex: '', shoesSize: '' })

/** The shopper's children. */
export const useKids = shared(() => {
  const list = personal<Kid[]>(() => [])

  async function load() {
    const { merchantId } = identity()
    const answer: { list: Kid[] } = await oldRequest('POST /api/exclusiveUser/getBabyList', { body: 'form', data: { merchantId }, holds: { list: [] } })
    return list.value = answer.list
  }

  return { list, load }
})

export const saveKid = (kid: Omit<Kid, 'babyId'> & { babyId?: Kid['babyId'] }) => oldRequest('POST /api/exclusiveUser/saveBaby', { data: kid })
export const removeKid = (babyId: Kid['babyId']) => oldRequest('POST /api/exclusiveUser/deleteBaby', { body: 'form', data: { babyId } })
