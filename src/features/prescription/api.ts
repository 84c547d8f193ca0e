/*
 * Sends and fetches what buying medicine needs: the inquiry for an order, the shopper's patients
 * and the review's questions with its outcome. Inquiries and new patients go through `deed`, each
 * with a `look` that reads the gateway's state back; the rest are plain requests.
 */
import { fetchInquiry, fetchOrder, inquiry, lacksInformation } from '@/features/orders'
import { request } from '@/gateway'
import type { Id } from '@/lib/id'
import { deed } from '@/store/deed'
import { patient, type Patient } from './patient'

/** Asks for the medicine of an order. With `jump` 1 the app's own review follows, else a doctor in a mini program. */
export const inquire = deed(
  ({ orderId }: { orderId: string, [answer: string]: unknown }) => `inquiry ${orderId}`,
  async data => (await request('POST /api/medicine/inquiry', { holds: { data: inquiry }, data })).data,
  {
    done: '问诊信息已提交',
    // While the order still lacks information the inquiry hasn't arrived, so there is nothing to
    // find; otherwise the inquiry itself is fetched, the same shape that the request returns.
    look: async ({ orderId }) => lacksInformation((await fetchOrder(orderId)).order) ? undefined : fetchInquiry(orderId),
  },
)

export const fetchPatients = async () => (await request('GET /api/medicine/listPatient', { holds: { data: [patient] }, mustLogin: true })).data
export const addPatient = deed('new patient', (data: Patient) => request('POST /api/medicine/addPatient', { data }), {
  done: '添加患者信息成功',
  // A new patient has no id yet, so the ID card number tells whether they are on the list; the
  // empty object just means found.
  look: async ({ number }) => (await fetchPatients()).some(known => known.number === number) ? {} : undefined,
})
export const updatePatient = (id: Id, data: Patient) => request('POST /api/medicine/updatePatient/{id}', { params: { id }, data })
export const deletePatient = (id: Id) => request('DELETE /api/medicine/deletePatient/{id}', { params: { id } })

const review = {
  doctor: { portrait: '', name: '' },
  /** An answer with `value` 0 means that the shopper can't have the medicine. */
  inquiryList: [{ question: '', answer: [{ name: '', value: 1 }] }],
}
/**
 * Taken from the shape, so a change to `review` carries over to the type.
 */
export type Question = typeof review.inquiryList[number]

export const fetchReview = async (patientId: string) =>
  (await request('GET /api/medicine/wwzQA/{patientId}', { holds: { data: review }, needs: 'data', params: { patientId } })).data

export const endReview = (data: { inquiryInfoId: string, success: 0 | 1, failQa?: string }) => request('POST /api/medicine/wwzPost', { data })
