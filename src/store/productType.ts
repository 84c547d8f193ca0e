/** What goods are; all others are ordinary ones. */
export const PRODUCT_TYPE = { virtual: 2, haitao: 3 } as const
