/** Whether a member's level code meets a required one: shorter codes rank higher, equally long ones by their value in base 36. */
export function checkMerchantLevel(userLevel: string | undefined, requiredLevel: string): boolean {
  if (!userLevel) return false
  if (userLevel.length !== requiredLevel.length) return userLevel.length < requiredLevel.length
  return parseInt(userLevel, 36) >= parseInt(requiredLevel, 36)
}
