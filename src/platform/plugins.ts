import type { FileOpenerPlugin } from '@capacitor-community/file-opener'
import type { MediaPlugin } from '@capacitor-community/media'
import type { AppLauncherPlugin } from '@capacitor/app-launcher'
import type { CapacitorBarcodeScannerPlugin } from '@capacitor/barcode-scanner'
import type { FileTransferPlugin } from '@capacitor/file-transfer'
import type { CapacitorWechatPlugin } from '@capgo/capacitor-wechat'

/** Who somebody is to a chat app. QQ's users have the union id that QQ's open platform knows them by. */
export interface ChatUser {
  openId: string
  unionId: string
  nickName: string
  gender: number
  avatarUrl: string
}

/** WeChat's word for who its user is. The gateway takes it to WeChat, which tells it more. */
export interface WeixinGrant {
  code: string
  encryptedData: string
  iv: string
}

/** What the people of customer service see of the shopper, and of the goods or the order that they ask about. */
export interface ServiceChat {
  /** "0" about nothing special, "1" about goods, "2" about an order. */
  type: string
  user: { nickName?: string, mobile?: string, avatar?: string }
  /** The tenant's account with the chat's vendor. */
  config: { domain: string, appKey?: string, appId?: string, sdkToken?: string }
  order: {
    orderNo?: string, orderTitle?: string, orderUrl: '', orderPrice?: string, orderStatus?: string, orderRemark: '', orderPayTime?: string, orderTime?: string
  }
  product: { productTitle?: string, productImageUrl?: string, productURL?: string, productDetail?: string }
}

interface UnionOrder { payStr: string }
/** "0000" when it is paid; WeChat's own code for that, "0", comes through, too. */
interface UnionAnswer { code: string }

/** Logs in with the account that the shopper has at a chat app. Nobody comes when the shopper changes their mind. */
interface ChatLogin { login(options: { scope: 'auth_user' }): Promise<{ user?: ChatUser }> }

/**
 * Plugins around the kits of vendors who give them to their customers only. Whoever has a kit writes a Capacitor plugin
 * of this name with these methods; each rejects when it can't be done. A package without one leaves out what needs it.
 */
interface VendorPlugins {
  /** WeChat's kit gives no more than a code: the tenant's server, which has the app's secret, tells whose it is. */
  WeixinLogin: ChatLogin & {
    /** Asks the shopper whether the shop may know their WeChat account. */
    authorize(): Promise<{ grant?: WeixinGrant }>
  }
  QQLogin: ChatLogin
  /** Alipay's own app payment, for the order text that the gateway has signed. */
  AppAlipay: {
    pay(options: { orderInfo: string }): Promise<{ paid: boolean }>
  }
  /** UnionPay's kit, which also opens WeChat Pay and Alipay. The shopper comes back to the app by `universalLink` or `scheme`. */
  'vu-riruroravivivu': {
    wxpay(order: UnionOrder & { wxId?: string, universalLink?: string }): Promise<UnionAnswer>
    alipay(order: UnionOrder): Promise<UnionAnswer>
    unionpay(order: UnionOrder & { scheme?: string }): Promise<UnionAnswer>
  }
  /** The push service that the tenant's platform sends through. */
  AppPush: {
    /** The id by which the platform reaches this phone. */
    getClientInfo(): Promise<{ clientid: string }>
    /** Tells of each message that is tapped, also of one that started the app. */
    addListener(event: 'click', listener: (message: { payload?: unknown }) => void): Promise<unknown>
  }
  /** The chat with customer service, a screen of its own. `report` hears of each link that is tapped in it. */
  'Hv-UdeskPlugin': {
    setUdeskConfig(chat: ServiceChat, report: (result: { url?: string }) => void): Promise<unknown>
  }
}

/** All native plugins that are called by name; those not named above come from npm with the package. */
export interface Plugins extends VendorPlugins {
  AppLauncher: AppLauncherPlugin
  CapacitorBarcodeScanner: CapacitorBarcodeScannerPlugin
  CapacitorWechat: Pick<CapacitorWechatPlugin, 'initialize' | 'share' | 'sendPaymentRequest' | 'openMiniProgram'>
  FileOpener: FileOpenerPlugin
  FileTransfer: Pick<FileTransferPlugin, 'addListener' | 'downloadFile'>
  Filesystem: { getUri(options: { directory: 'CACHE', path: string }): Promise<{ uri: string }> }
  Media: MediaPlugin
}
