export const RECHARGE_STATES: Record<string, string> = { '00': '未支付', '01': '充值成功', '02': '充值失败' }
