/** What is wrong with the amount that a clerk asks for. */
export function findProblem(yuan: string) {
  if (!(Number(yuan) > 0)) return '输入金额要大于0哦！'
  if (Math.trunc(Number(yuan)) > 999_999) return '金额最高可输入999999.99哦！'
}

export const twoDecimals = (text: string) => text.replace(/(\.\d\d).*/, '$1')
