export { getDefaultAddressAction, regionText } from './addresses'
export { useAddress } from './useAddress'
