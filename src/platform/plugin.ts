import { isPackaged } from './device'
import type { Plugins } from './plugins'

/** Whether this phone can do what a plugin does. The demo shops play for those that aren't there. */
export const hasPlugin = (name: keyof Plugins) => __STAND_INS__ || isPackaged(name)

async function load(name: keyof Plugins) {
  if (isPackaged(name)) return (await import('@capacitor/core')).registerPlugin<object>(name)
  const standIn = __STAND_INS__ && (await import('./standIns')).standIns[name]
  if (standIn) return standIn
  throw new Error(`There is no ${name} here`)
}

const loaded = new Map<keyof Plugins, Promise<{ plugin: object }>>()

/** Hands a plugin to its caller: `usePlugin('AppAlipay', alipay => alipay.pay(order))`. Rejects where there is none. */
export async function usePlugin<Name extends keyof Plugins, Answer>(name: Name, use: (plugin: Plugins[Name]) => Promise<Answer>): Promise<Answer> {
  // Wrapped, as a promise would take the plugin itself for another promise.
  if (!loaded.has(name)) loaded.set(name, load(name).then(plugin => ({ plugin })))
  return use((await loaded.get(name)!).plugin as Plugins[Name])
}
