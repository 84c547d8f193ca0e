import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'

const BRIDGE = 'node_modules/@capacitor/android/capacitor/src/main/assets/native-bridge.js'

/** The native side of a phone package: it keeps what the app asks of its plugins and says yes to everything. */
interface Native {
  calls: { pluginId: string, methodName: string, options: Record<string, unknown>, callbackId: string }[]
}
declare const native: Native
declare const Capacitor: { fromNative(result: object): void }

/** Lets a page run as in an Android package that brings these plugins, each with the methods that the app uses. */
export async function packageApp(page: Page, plugins: Record<string, string[]>) {
  const headers = Object.entries(plugins).map(([name, methods]) => ({
    name,
    methods: [...methods.map(name => ({ name, rtype: 'promise' })), { name: 'addListener', rtype: 'callback' }, { name: 'removeListener' }, { name: 'removeAllListeners', rtype: 'promise' }],
  }))
  await page.addInitScript(`
    window.native = { calls: [] }
    window.Capacitor = { isLoggingEnabled: false, Plugins: {} }
    window.androidBridge = { postMessage(text) {
      const call = JSON.parse(text)
      native.calls.push(call)
      const isAsked = call.methodName !== 'addListener'
      if (isAsked) setTimeout(() => Capacitor.fromNative({ ...call, success: true, data: { value: true, completed: true } }))
    } }
    ${readFileSync(BRIDGE, 'utf8')}
    Capacitor.PluginHeaders = ${JSON.stringify(headers)}
    for (const { name } of Capacitor.PluginHeaders) Capacitor.Plugins[name] = {}
  `)
  return {
    /** What the app asked a plugin's method for, the last time. */
    asked: (plugin: string, method: string) => page.evaluate(([plugin, method]) =>
      native.calls.findLast(({ pluginId, methodName }) => pluginId === plugin && methodName === method)?.options, [plugin, method]),
    /** Tells the app's listener of an event. */
    tell: (plugin: string, event: string, data = {}) => page.evaluate(([plugin, event, data]) => {
      for (const { pluginId, methodName, options, callbackId } of native.calls)
        if (pluginId === plugin && methodName === 'addListener' && options.eventName === event) Capacitor.fromNative({ callbackId, success: true, data })
    }, [plugin, event, data] as const),
  }
}
