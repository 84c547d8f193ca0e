/** Result codes that the whole app knows. */
export const API_CODE = {
  success: '000000',
  balanceNotEnough: '900003',
  hasComplete: '900002',
  authorizedOver: '900101',
  authorizedError: '900102',
  authorizedInfoMissed: '900103',
  pointsNotEnough: '900107',
  levelLimit: '100401',
} as const

/** An answer's body: its fields stand beside the result code and message. */
export interface Envelope {
  [field: string]: unknown
  RSPCOD: string | number
  RSPMSG: string
}

/** A result code as `API_CODE` has it. As a number it has lost its zeros. */
export const codeOf = ({ RSPCOD }: Envelope) => typeof RSPCOD === 'number' ? String(RSPCOD).padStart(6, '0') : RSPCOD

const STATUS_PROMPTS: Record<number, string> = {
  405: '您被识别为机器人，如有误判，请联系客服处理',
  499: '业务系统繁忙，请稍候重试（499）',
  500: '程序运行发生未知错误，请截图并联系客服处理（500）',
  502: '业务系统繁忙，请稍候重试（502）',
  503: '当前服务不可用，请稍候重试（503）',
  504: '业务系统繁忙，请稍候重试（504）',
}

/** What the shopper reads when the gateway answers with an HTTP error. */
export const getNetStatusCodePrompt = (status: number) =>
  STATUS_PROMPTS[status] ?? `未定义的错误，请截图并联系客服处理(${status})`
