import { watch } from 'vue'
import { MEMBERS, request } from '@/gateway'
import { useNow } from '@/lib/countDown'
import type { Id } from '@/lib/id'
import { pause } from '@/lib/pause'
import type { Held } from '@/lib/shape'
import { deed } from '@/store/deed'

const info = {
  /** The shopper has signed in today. */
  todayStatus: false,
  /** How many days in a row they have signed in. */
  continueDay: 0,
  /** The days of this week; today's reads "今天". */
  datas: [{ day: '', status: false }],
}
export interface SignIns extends Held<typeof info> {}

export const fetchSignIns = () => request('POST /api/point/signInfo', { holds: info })

/** How they stand once the shopper has signed in today. */
export const signedToday = ({ todayStatus, continueDay, datas }: SignIns): SignIns => ({
  todayStatus: true,
  continueDay: continueDay + Number(!todayStatus),
  datas: datas.map(day => day.day === '今天' ? { ...day, status: true } : day),
})

export const fetchReminder = () => request('POST /api/point/signConfig', { holds: { signRemind: false } })
export const setReminder = (isOn: boolean) => request('POST /api/point/signRemind', { body: 'form', data: { remindStatus: Number(isOn) } })

// Merchants' pages, the tasks for growth and those for points each have a call of their own for the one sign-in of a day.
const SIGN_IN = 'sign-in'
const terms = { done: '签到成功！', look: async () => (await fetchSignIns()).todayStatus ? {} : undefined }

export const signIn = deed(SIGN_IN, (type: '0') => request('POST /membershipValue/cumulationValue/', { query: { type } }), terms)

/** Signs in for the growth task of that code. */
export const signInForTask = deed(SIGN_IN, (type: string) => request('GET /membershipValue/cumulationValue/', { ...MEMBERS, query: { type } }), terms)

export const signInForJob = deed(SIGN_IN, (jobId: Id) => request('POST /api/point/creat/{jobId}', { ...MEMBERS, params: { jobId } }), terms)

/** Looks anew when another day has begun, whose sign-in is still to be done. Clocks differ a little. */
export function onNewDay(look: () => unknown) {
  const now = useNow()
  watch(() => new Date(now.value - 2000).getDate(), look)
}

/** The gateway counts what was done a moment after it has taken it. */
export const counted = () => pause(300)
