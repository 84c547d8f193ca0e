import { fetchScript } from '@/lib/later'
import { isPackaged } from './device'
import type { Plugins } from './plugins'

/** Whether this phone can do what a plugin does. The demo shops play for those that aren't there. */
export const hasPlugin = (name: keyof Plugins) => __STAND_INS__ || isPackaged(name)

/** The plugin stands in a record, as a promise would take it for another promise. */
async function load(name: keyof Plugins): Promise<{ plugin: object }> {
  if (isPackaged(name)) return { plugin: (await fetchScript(() => import('@capacitor/core'))).registerPlugin<object>(name) }
  const plugin = __STAND_INS__ && (await fetchScript(() => import('./standIns'))).standIns[name]
  if (plugin) return { plugin }
  throw new Error(`There is no ${name} here`)
}

const loaded = new Map<keyof Plugins, ReturnType<typeof load>>()

/** Hands a plugin to its caller: `usePlugin('AppAlipay', alipay => alipay.pay(order))`. Rejects where there is none. */
export async function usePlugin<Name extends keyof Plugins, Answer>(name: Name, use: (plugin: Plugins[Name]) => Promise<Answer>): Promise<Answer> {
  if (!loaded.has(name)) loaded.set(name, load(name))
  const { plugin } = await loaded.get(name)!
  return use(plugin as Plugins[Name])
}
