import { formValidator } from '@/lib/validate'

/** Real names as identity cards write them. */
export const certificationForm = {
  idCardName: formValidator('姓名').required()
    .check(text => /^\p{Script=Han}+(·\p{Script=Han}+)*$/u.test(text), '姓名不符合中文格式哦')
    // Rare characters take two places in a text.
    .check(text => [...text].length >= 2 && [...text].length <= 20, ':name长度输入有误哦'),
  idCardNo: formValidator('身份证号').required().idcard(),
}
