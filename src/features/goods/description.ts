import { tenant } from '@/tenant/profile'

const PICTURE = /\/\/[a-z\d.%=/]+\.(?:jpe?g|png|gif|bmp)/gi

/** Descriptions that were taken over from an outside shop are of use for their pictures only. */
export function readableDescription(html: string, outsideHost = tenant.deployment.OUTSIDE_PICTURE_HOST): string {
  if (!outsideHost || !html.includes(outsideHost)) return html
  return (html.match(PICTURE) ?? []).map(address => `<img src="${address}" style="max-width:100%">`).join('')
}
