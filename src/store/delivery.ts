/** How an order reaches the shopper. */
export const DELIVERY_TYPE = { selfPick: 1, intraCity: 2, express: 3, virtual: 4 } as const
