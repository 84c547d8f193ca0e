/**
 * The shop's own app, in whose web view its clerks see their pages. It hears what they ask for by watching where
 * they try to go, and gives a scanned code to the function `goCashier`.
 */
const ask = (method: string) => location.assign(`api:${JSON.stringify({ method })}`)

export const scanInHost = () => ask('scanQrcode')

/** Goes back to the pages for members. */
export const leaveToMembers = () => ask('setTabbarRootController')

export const onHostScan = (take: (code: string) => void) => Object.assign(globalThis, { goCashier: take })
