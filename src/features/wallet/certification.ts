import { formValidator } from '@/lib/validate'

/** Real names as identity cards write them. */
export const certificationForm = {
  idCardName: formValidator('姓名').required()
    .check(text => /^[\u4e00-\u9fa5]+(·[\u4e00-\u9fa5]+)*$/.test(text), '姓名不符合中文格式哦')
    .string(2, 4, ':name长度输入有误哦'),
  idCardNo: formValidator('身份证号').required().idcard(),
}
