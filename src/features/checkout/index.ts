export { ASKER, fetchAddresses, fetchDefaultAddress, pickedAddress, regionText, type Address } from './addresses'
export { useAddress } from './useAddress'
