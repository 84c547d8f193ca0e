export { handleMultiRoleLink, type ConfiguredLink } from './configuredLink'
export { jumpMpPage } from './miniProgram'
export { udeskLinkClick, urlLink } from './urlLink'
