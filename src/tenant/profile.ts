import type { Tenant } from '../../tenants/read'

declare const __TENANT__: Tenant

const tenant: Tenant = JSON.parse(
  JSON.stringify(__TENANT__).replaceAll('{origin}', location.origin),
)

/** The profile of the tenant this build is for: texts by key, the same for the life of the build. */
export const getEnv = (): Record<string, string | undefined> => ({ ...tenant.profile })

export const { tabBar, deployment } = tenant

/** The address of a picture that each theme has its own of. */
export const themePicture = (file: string) => `${tenant.profile.STATIC_HOST}/${tenant.profile.THEME}/${file}`
