import { tenant } from '@/tenant/profile'
import type { Plugins } from '../plugins'
import { getDeviceUuid } from '../device'
import { ask, showBanner } from './show'

/** Lets a person choose, by its name, what a service that isn't there would answer. Closing the sheet takes the last answer. */
const choose = async <Answer>(title: string, detail: string, answers: Record<string, Answer>): Promise<Answer> =>
  answers[await ask(title, detail, Object.keys(answers))]!

/** An app that has paid tells the gateway. Its stand-in does, too; only the demo shop takes its word. */
async function pay(title: string, order: string) {
  const paid = await choose(title, '', { 支付成功: true, 取消支付: false })
  if (paid) await fetch(`${tenant.profile.API_HOST}/standIn/paid`, {
    method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify({ order }),
  })
  return paid
}
const payByUnion = async (title: string, { payStr }: { payStr: string }) => ({ code: await pay(`云闪付 · ${title}`, payStr) ? '0000' : '1000' })

const chatUser = (id: string, nickName: string, gender: number) =>
  ({ openId: `open-${id}`, unionId: `union-${id}`, nickName, gender, avatarUrl: '' })

const logIn = async (app: string, title: string) => ({
  user: await choose(title, '以谁的账号登录？', {
    '李雷（老用户）': chatUser(`${app}-lilei`, '李雷', 1),
    '韩梅梅（新用户）': chatUser(`${app}-hanmeimei`, '韩梅梅', 2),
    取消: undefined,
  }),
})

type Progress = Parameters<Parameters<Plugins['FileTransfer']['addListener']>[1]>[0]
let tellProgress: (progress: Progress) => void

const QR_CODE = 0
const EAN_13 = 9

/** What plays for the plugins that aren't there, so that each way through the demo shop can be gone to its end. */
export const standIns: Partial<Plugins> = {
  QQLogin: { login: () => logIn('qq', 'QQ登录') },
  WeixinLogin: {
    login: () => logIn('weixin', '微信登录'),
    authorize: async () => ({
      grant: await choose('微信授权', '允许获取你的昵称和头像？', { 允许: { code: 'code', encryptedData: 'data', iv: 'iv' }, 拒绝: undefined }),
    }),
  },
  AppAlipay: { pay: async ({ orderInfo }) => ({ paid: await pay('支付宝', orderInfo) }) },
  'vu-riruroravivivu': {
    wxpay: order => payByUnion('微信支付', order),
    alipay: order => payByUnion('支付宝', order),
    unionpay: order => payByUnion('银行卡', order),
  },
  CapacitorWechat: {
    async initialize() {},
    async share({ scene, title = '图片' }) {
      if (!await choose(`分享到${scene === 1 ? '朋友圈' : '微信'}`, title, { 分享: true, 取消: false })) throw new Error('cancelled')
    },
    async sendPaymentRequest({ prepayId }) {
      if (!await pay('微信支付', prepayId)) throw new Error('cancelled')
    },
    openMiniProgram: ({ path = '' }) => choose('微信小程序', path, { 返回商城: {} }),
  },
  CapacitorBarcodeScanner: {
    async scanBarcode() {
      const found = await choose('扫一扫', '镜头前是什么？', {
        商品条形码: { ScanResult: '6901234561006', format: EAN_13 },
        店员二维码: { ScanResult: `${location.origin}/appdown/?chl=App&UID=1000003&oemId=${tenant.profile.PACK_OEM_ID}`, format: QR_CODE },
        别的二维码: { ScanResult: 'https://weather.example/today', format: QR_CODE },
        取消: undefined,
      })
      if (!found) throw new Error('cancelled')
      return found
    },
  },
  /** Messages come as "push" events of the window and show at the top of the screen. */
  AppPush: {
    getClientInfo: async () => ({ clientid: getDeviceUuid() }),
    addListener: async (_, listener) => addEventListener('push', async event => {
      const message = (event as CustomEvent).detail
      if (await showBanner(message.title, message.text)) listener(message)
    }),
  },
  'Hv-UdeskPlugin': {
    async setUdeskConfig({ product, order }, report) {
      const about = product.productTitle ?? order.orderTitle
      const answers = { 结束对话: '', ...product.productURL && { 点开商品链接: product.productURL } }
      report({ url: await choose('在线客服', about ? `正在咨询：${about}` : '您好，请问有什么可以帮您？', answers) })
    },
  },
  // The package of a newer version is really downloaded; a person says whether it could be installed.
  Filesystem: { getUri: async ({ path }) => ({ uri: path }) },
  FileTransfer: {
    addListener: async (_, listener) => {
      tellProgress = listener
      return { async remove() {} }
    },
    async downloadFile({ url, path }) {
      const response = await fetch(url)
      if (!response.ok) throw new Error(`${response.status}`)
      const contentLength = Number(response.headers.get('content-length'))
      const reader = response.body!.getReader()
      let bytes = 0
      for (let piece = await reader.read(); !piece.done; piece = await reader.read()) {
        tellProgress({ type: 'download', url, bytes: bytes += piece.value.length, contentLength, lengthComputable: true })
      }
      return { path }
    },
  },
  FileOpener: {
    async open() {
      if (!await choose('安装新版本', '', { 安装成功: true, 安装失败: false })) throw new Error('refused')
    },
  },
}
