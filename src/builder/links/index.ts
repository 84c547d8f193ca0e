export { handleMultiRoleLink, type ConfiguredLink } from './configuredLink'
export { toReceiceCoupon } from './coupon'
export { jumpMpPage, toMpLiveRoom } from './miniProgram'
export { udeskLinkClick, urlLink } from './urlLink'
