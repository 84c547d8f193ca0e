/**
 * What may be told to others than the gateway, by its name: which things a page or a call is about, and in what order
 * and amount they are shown. Page views, error reports and shared links all ask here. Whatever isn't named stays on the
 * phone, so that nobody has to think of a new secret.
 */
const TELLABLE = new Set(`
  id ids prodId prodIds productId skuId actId actIds selectAct requestId room_id roomId G A R
  groupId categoryId brandId queryId sendId couponSendId storeId appointId appontId levelId topicId tId tempId componentId
  orderId orderNo orderServiceId cashId
  type types actType goodsType payType dataType dateType drugType applyType serviceType status state active index section
  page pageSize querySize sort sortType orderPrice orderUpTime flag isFromnItegral chl
  RSPCOD RSPMSG keyword
  oemId appCode appVersion sysType sysName tkSource sourceVersion userId merchantId sellerId
`.split(/\s+/).filter(Boolean))

/** Mobile numbers, identity cards and bank cards, which may also stand in a message. */
const PERSONAL = /(^|\D)(1[3-9]\d{9}|[1-9]\d{5}(19|20)\d{2}(0[1-9]|1[0-2])\d{5}[\dXx]|[3-6]\d{15,18})(?!\d)/g
const MASK = '***'

function tellableText(text: string, isNamed: boolean): string {
  if (/^[[{]/.test(text)) {
    try {
      return JSON.stringify(tellable(JSON.parse(text), isNamed))
    } catch {
      // Not JSON after all.
    }
  }
  return isNamed ? text.replace(PERSONAL, `$1${MASK}`) : MASK
}

/** A record in which each text and number that may not be told is masked. */
export function tellable(value: unknown, isNamed = false): unknown {
  if (Array.isArray(value)) return value.map(member => tellable(member, isNamed))
  if (typeof value === 'string') return tellableText(value, isNamed)
  if (typeof value === 'number') return tellableText(String(value), isNamed) === String(value) ? value : MASK
  if (typeof value !== 'object' || !value) return value
  return Object.fromEntries(Object.entries(value).map(([name, member]) => [name, tellable(member, TELLABLE.has(name))]))
}

/** The fields of an address that may be told. */
export const tellableQuery = (query: Record<string, string>) =>
  Object.fromEntries(Object.entries(query).filter(([name, value]) => TELLABLE.has(name) && tellableText(value, true) === value))
