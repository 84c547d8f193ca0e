/** How the shopper and somebody else stand to each other, by the gateway's number. */
const RELATIONS: Record<number, { text: string, follows: boolean, other: number }> = {
  1: { text: '已关注', follows: true, other: 4 },
  2: { text: '回关', follows: false, other: 3 },
  3: { text: '互相关注', follows: true, other: 2 },
  4: { text: '未关注', follows: false, other: 1 },
}

export const relationOf = (status: number) => RELATIONS[status]

/** The same two people once the shopper follows the other, or no longer. */
export const relationAfter = (status: number, follows: boolean) =>
  relationOf(status)?.follows === !follows ? relationOf(status)!.other : status
