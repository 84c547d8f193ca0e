import type { Tenant } from '../../tenants/keys'

declare const __TENANT__: Tenant

/** Whom this build is for. */
export const tenant: Tenant = JSON.parse(
  JSON.stringify(__TENANT__).replaceAll('{origin}', location.origin),
)

/** The address of a picture that each theme has its own of. */
export const themePicture = (file: string) => `${tenant.profile.STATIC_HOST}/${tenant.profile.THEME}/${file}`
