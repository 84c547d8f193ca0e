export { getAddressList, getDefaultAddressAction, pickUpAddress, regionText } from './addresses'
export { useAddress } from './useAddress'
