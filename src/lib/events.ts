import type { Id } from './id'

type Handler<T> = (payload: T) => void

/** A typed hub of named events. `on` and `once` return the function that ends the subscription. */
export class EventHub<Events extends object> {
  private handlers = new Map<keyof Events, Set<Handler<never>>>()

  on<Name extends keyof Events>(name: Name, handler: Handler<Events[Name]>): () => void {
    // Registering a function twice must call it twice, so each registration gets a function of its own.
    const own: Handler<Events[Name]> = payload => handler(payload)
    if (!this.handlers.has(name)) this.handlers.set(name, new Set())
    const set = this.handlers.get(name)!
    set.add(own)
    return () => set.delete(own)
  }

  once<Name extends keyof Events>(name: Name, handler: Handler<Events[Name]>): () => void {
    const off = this.on(name, payload => {
      off()
      handler(payload)
    })
    return off
  }

  emit<Name extends keyof Events>(name: Name, ...payload: Events[Name] extends void ? [] : [Events[Name]]): void {
    this.handlers.get(name)?.forEach(handler => handler(payload[0] as never))
  }
}

/** What the whole app hears of. */
export interface AppEvents {
  /** The shopper is asked to log in. */
  toLogin: void
  /** Pages have asked for somebody else than who is there now: a member who has logged in, or a guest whose login ran out. */
  shopperChanged: void
  /** Whoever uses the phone from now on is somebody else: the member has logged out, or another one is logging in. */
  personLeft: void
  'network-change': { isConnected: boolean, networkType: string }
  /** A call of the gateway failed in a way that the tenant should hear of. */
  callFailed: { endpoint: string, params?: object, query?: object, data?: object, failure: { message: string, code?: string, json?: unknown } }
  /** The shopper wants goods of a list in the cart; a sheet over the page on top lets them choose. */
  addToCart: { prodId: Id, actId: Id | '' }
  /** Goods went into the cart. */
  addedToCart: { productId: Id, skuId: Id, actId: Id, num: number }
  /** What has become of a gift card; 2 is credited to the stored value. */
  updateGiftCardStatus: { id: Id, status: number }
  /** A tab of the bar was tapped; its text. */
  tabTapped: string
  /** The shopper wants to pass on the page on top; a sheet over it offers the ways. */
  sharePage: void
  /** A page was opened by a link that somebody shared; `productId` names the goods it shows. */
  sharedBy: { shareUserId: string, productId?: string }
  /** The address of a link tapped in a text from outside. */
  openLink: string
}

export const appEvents = new EventHub<AppEvents>()
