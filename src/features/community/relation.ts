/** How the shopper and somebody else stand to each other, by the gateway's number. */
const RELATIONS: Record<number, { text: string, follows: boolean, next: number }> = {
  1: { text: '已关注', follows: true, next: 4 },
  2: { text: '回关', follows: false, next: 3 },
  3: { text: '互相关注', follows: true, next: 2 },
  4: { text: '未关注', follows: false, next: 1 },
}

export const relationOf = (status: number) => RELATIONS[status]
