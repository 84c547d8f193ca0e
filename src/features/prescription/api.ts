import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import type { Patient } from './patient'

/** What follows an inquiry: with `jump` 1 the app's own review, else a doctor in a mini program. */
export interface Inquiry { jump: number, chatRoom?: string, orgAppId?: string, patientId: Id, id: Id }

export const inquiry = (data: object) => oldRequest<{ data: Inquiry }>('POST /api/medicine/inquiry', { data })

export async function getListPatient() {
  const { data } = await oldRequest<{ data?: Patient[] }>('GET /api/medicine/listPatient', { mustLogin: true })
  return data ?? []
}
export const addPatient = (data: Patient) => oldRequest('POST /api/medicine/addPatient', { data })
export const updatePatient = (id: Id, data: Patient) => oldRequest('POST /api/medicine/updatePatient/{id}', { params: { id }, data })
export const delPatient = (id: Id) => oldRequest('DELETE /api/medicine/deletePatient/{id}', { params: { id } })

export interface Question {
  question: string
  /** With `value` 0 the shopper can't have the medicine. */
  answer: { name: string, value: number }[]
}

export const getWwzQA = (patientId: Id) =>
  oldRequest<{ data: { doctor: { portrait: string, name: string }, inquiryList: Question[] } }>(
    'GET /api/medicine/wwzQA/{patientId}',
    { needs: 'data', holds: { data: { inquiryList: [{ answer: [] }] } }, params: { patientId } },
  )

export const postWwz = (data: { inquiryInfoId: Id, success: 0 | 1, failQa?: string }) => oldRequest('POST /api/medicine/wwzPost', { data })
