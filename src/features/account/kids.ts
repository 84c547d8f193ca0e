import { defineStore } from 'pinia'
import { shallowRef } from 'vue'
import { identity, request } from '@/gateway'
import { appEvents } from '@/lib/events'
import { formValidator } from '@/lib/validate'

export interface Kid {
  babyId: string | number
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

export const kidRules = {
  name: formValidator('宝贝昵称').required('请输入:name'),
  age: formValidator('宝贝年龄').required('请输入:name'),
  birthday: formValidator('宝贝生日').required('请输入:name'),
  clothesSize: formValidator('宝贝衣码').required('请输入:name'),
  height: formValidator('宝贝身高').required('请输入:name'),
  sex: formValidator('宝贝性别').required('请选择:name'),
  shoesSize: formValidator('宝贝鞋码').required('请选择:name'),
}

/** The shopper's children. */
export const useKids = defineStore('kids', () => {
  const list = shallowRef<Kid[]>([])

  async function load() {
    const answer: { list: Kid[] } = await request('POST /api/exclusiveUser/getBabyList', { body: 'form', data: { merchantId: identity().merchantId }, holds: { list: [] } })
    return list.value = answer.list
  }

  async function save(kid: Omit<Kid, 'babyId'> & { babyId?: Kid['babyId'] }) {
    await request('POST /api/exclusiveUser/saveBaby', { data: kid })
    await load()
  }

  async function remove(babyId: Kid['babyId']) {
    await request('POST /api/exclusiveUser/deleteBaby', { body: 'form', data: { babyId } })
    await load()
  }

  const forget = () => { list.value = [] }
  appEvents.on('loginOut', forget)
  appEvents.on('toLogin', forget)

  return { list, load, save, remove }
})
