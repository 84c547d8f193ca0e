/*
 * Keeps a member's list of patients and answers the questionnaire around a medicine order. The
 * patient routes work on the patients of the calling member, while the inquiry and question routes
 * answer from fixed data, with at most a patient id filled in.
 */
import { caller, type Endpoints } from '../call'

/**
 * The first label gets value 0 and the second value 1, so the order of the arguments matters.
 */
const yes = (no: string, fine: string) => [{ name: no, value: 0 }, { name: fine, value: 1 }]

/** The mini program in which its doctors answer. */
const hospital = { chatRoom: 'pages/room/index?id=7', orgAppId: 'wxhospital0000001' }

export default {
  'GET /api/medicine/listPatient': call => ({ data: caller(call).patients }),
  'POST /api/medicine/addPatient': call => {
    const { patients } = caller(call)
    // One above the highest id, or 1 for an empty list. It follows the spread so that it overrides
    // an id in the request.
    patients.push({ ...call.data, id: Math.max(0, ...patients.map(({ id }) => id)) + 1 })
  },
  'POST /api/medicine/updatePatient/{id}': call => {
    // With an unknown id the changes land on a throwaway object, and the request still succeeds.
    Object.assign(caller(call).patients.find(({ id }) => id === Number(call.params.id)) ?? {}, call.data)
  },
  'DELETE /api/medicine/deletePatient/{id}': call => {
    const member = caller(call)
    member.patients = member.patients.filter(({ id }) => id !== Number(call.params.id))
  },
  // The shop's own pharmacist sees to members who are known; others go to a hospital.
  'POST /api/medicine/inquiry': ({ data }) => ({
    data: { ...hospital, jump: data.patientId ? 1 : 0, patientId: data.patientId ?? 0, id: 1 },
  }),
  'GET /api/medicine/findInquiryInfoByOrderId/{id}': call => ({ data: { ...hospital, jump: 1, patientId: caller(call).patients[0]?.id ?? 0, id: 1, success: 1 } }),
  'GET /api/medicine/wwzQA/{id}': () => ({
    data: {
      doctor: { name: '周医生', portrait: '/static/avatar/5.webp' },
      inquiryList: [
        { question: '您好，请问这次的药以前用过吗？', answer: yes('没有用过', '用过，效果不错') },
        { question: '用药期间有没有过敏或不舒服？', answer: yes('有', '没有') },
        { question: '目前是否处于孕期或哺乳期？', answer: yes('是', '不是') },
      ],
    },
  }),
  'POST /api/medicine/wwzPost': () => {},
} satisfies Endpoints
