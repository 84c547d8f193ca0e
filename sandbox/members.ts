import { grown, nothing, type Belongings } from './belongings'
import type { Order } from './orders'
import { Refusal } from './protocol'

export interface Member extends Belongings {
  userId: string
  merchantId: string
  token: string
  mobile: string
  password: string
  nickname: string
  head: string
  sex: string
  birthday: string
  address: string
  /** Whether the member buys for a company (1) or privately (0); -1 when nobody asked yet. */
  isBusinessUser: number
  /** "1" follows the tenant's levels, anything else the growth value. */
  userLeveType?: string
  /** Ids of the outside accounts that open this one, by their kind: 1 WeChat, 2 QQ, 3 Weibo. */
  thirdIds: Record<string, string>
  /** The promoter that brought the member, if any. */
  superiorUser?: string
  /** 1 an agent, 2 an exclusive guide, too. */
  agent?: 1 | 2
  /** The id of the exclusive guide who looks after the member. */
  guide?: string
  children: { babyId: string, [field: string]: string }[]
}

const SMS_CODE = '123456'

/** Made anew for every shop, which changes them. */
const demo = (): Partial<Member>[] => [
  {
    ...grown(),
    mobile: '13800138000', password: 'demo123456', nickname: '林小满', head: '/static/avatar/lin.png', sex: '0', birthday: '1993-05-21',
    address: '浙江省杭州市西湖区', superiorUser: '山野集旗舰店', agent: 2,
    children: [{ babyId: '1', name: '团团', age: '3', birthday: '2022-06-01', clothesSize: '100', height: '96', sex: '2', shoesSize: '16' }],
  },
  { mobile: '13600136000', nickname: '李雷', userLeveType: '1', thirdIds: { 1: 'open-weixin-lilei', 2: 'open-qq-lilei' } },
  // Still has to say for whom they buy.
  { mobile: '13900139000', password: 'demo123456', nickname: '陈师傅', isBusinessUser: -1 },
]

/** The people who have an account with the demo shop. */
export class Members {
  private all: Member[] = []

  constructor() {
    demo().forEach(fields => this.add(fields))
  }

  add(fields: Partial<Member>): Member {
    const userId = String(86001 + this.all.length)
    const member: Member = {
      userId, merchantId: `10${userId}`, token: `login-of-${userId}`, mobile: '', password: '', head: '', sex: '', birthday: '', address: '',
      isBusinessUser: 0, thirdIds: {}, children: [],
      ...nothing(), ...fields, nickname: fields.nickname || `会员${fields.mobile?.slice(-4) ?? userId}`,
    }
    this.all.push(member)
    return member
  }

  remove(member: Member) {
    // The place stays taken, so that no later member gets this one's id.
    Object.assign(member, { token: '', mobile: '', thirdIds: {} })
  }

  byMobile = (mobile: string) => this.all.find(member => mobile && member.mobile === mobile)
  byId = (userId: string) => this.all.find(member => member.userId === userId)
  byThird = (type: string, id: string) => this.all.find(member => id && member.thirdIds[type] === id)
  private findOrder(fits: (order: Order) => boolean) {
    return this.all.flatMap(member => member.orders.map(order => ({ member, order }))).find(({ order }) => fits(order))
  }
  /** An order, whoever made it. */
  ownerOf = (orderId: string) => this.findOrder(order => order.orderId === orderId)
  /** Who opened a group of buyers, and the group as it is with them. */
  opener(groupId: number) {
    const found = this.findOrder(({ group }) => !!group?.isLeader && group.groupId === groupId)
    return found && { head: found.member.head, group: found.order.group! }
  }
  byToken = (token?: string) => this.all.find(member => token && member.token === token)
}

export function checkSms(code: string) {
  if (code !== SMS_CODE) throw new Refusal('200001', '验证码错误，请重新输入')
}

/** What the app learns of the member who has just logged in. */
export const loginRecord = (member: Member) => ({
  token: member.token,
  merchantId: member.merchantId,
  userId: member.userId,
  merchantMobile: member.mobile,
  userNickName: member.nickname,
  merchantLogo: member.head,
  isBusinessUser: member.isBusinessUser,
  businessQualificationsUrl: '',
})
