import { credit, miniProgramCode } from '@/builder/share'
import { identity } from '@/gateway'
import { fetchScript } from '@/lib/later'
import { useOemConfig } from '@/store/oemConfig'
import { tenant } from '@/tenant/profile'

const PAGE = 'pages/distribution-sale/distributor-recruit'

/** Brings a friend to the page where they become an agent of the shopper's. */
export function recruitLink() {
  const { oemId, appCode } = identity()
  return `${tenant.profile.SHARE_HOST_ORIGIN}/web-app/?oemId=${oemId}&appCode=${appCode}#/${PAGE}?${credit()}`
}

/** The same as a code: the mini program's, drawn by the gateway, or the link's where the tenant has none. */
export async function recruitCode() {
  if (!useOemConfig().storeOemConfig.wxMiniProgramId) return (await fetchScript(() => import('qrcode'))).toDataURL(recruitLink(), { margin: 1, width: 392 })
  return miniProgramCode(PAGE, credit())
}
