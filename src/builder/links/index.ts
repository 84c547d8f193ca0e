export { handleMultiRoleLink, type ConfiguredLink } from './configuredLink'
export { jumpMpPage, toMpLiveRoom } from './miniProgram'
export { udeskLinkClick, urlLink } from './urlLink'
