/*
 * Runs `showWebPage` against a mocked browser whose pages end when `close` calls the collected
 * listeners. Storage isn't mocked, so the mark about cookies lasts from one page to the next.
 */
import { InAppBrowser } from '@capacitor/inappbrowser'
import { beforeEach, expect, test, vi } from 'vitest'
import { tenant } from '@/tenant/profile'
import { storage } from './storage'
import { showWebPage } from './webView'

/** Those who wait for the end of a page, whichever it is. */
const listeners: (() => void)[] = []
const close = () => listeners.forEach(hear => hear())

vi.mock('@capacitor/inappbrowser', () => ({
  DefaultWebViewOptions: {},
  InAppBrowser: {
    addListener: vi.fn((_: string, hear: () => void) => listeners.push(hear)),
    removeAllListeners: vi.fn(async () => { listeners.length = 0 }),
    openInWebView: vi.fn(async () => {}),
    close: vi.fn(async () => close()),
  },
}))
const opened = () => vi.mocked(InAppBrowser.openInWebView).mock.calls.map(([{ url, options }]) => [url, options.clearCache, options.clearSessionCache])

/**
 * The listener is added before the page opens, so waiting for one more opened page ensures that
 * `close` is heard; called sooner, it could reach nobody and `shown` would stay pending.
 */
async function show(url: string) {
  const pages = opened().length
  const shown = showWebPage(url, new AbortController().signal)
  await vi.waitFor(() => expect(opened()).toHaveLength(pages + 1))
  close()
  expect(await shown).toBe(true)
}

beforeEach(() => vi.clearAllMocks())

test('a phone finds the host that the app has seen, and a page whose address was written by hand', async () => {
  tenant.profile.API_HOST = 'https://shop.example'
  await show('http://shop.example\\@other.example/新闻?id={a}')
  expect(opened()[0]![0]).toBe('https://shop.example/@other.example/%E6%96%B0%E9%97%BB?id=%7Ba%7D')
})

test('whoever comes next on the phone begins without the cookies of the person before', async () => {
  storage.clear()
  await show('a')
  await show('b')
  storage.clear()
  await show('c')
  // Opening 'a' sets the mark, so 'b' keeps the cookies; the second `clear` drops it, so 'c'
  // starts afresh.
  expect(opened()).toEqual([['a', true, true], ['b', false, false], ['c', true, true]])
})

test('the end of a page that makes way isn’t that of the page which opens over it', async () => {
  const [below, over] = [new AbortController(), new AbortController()]
  const covered = showWebPage('below', below.signal)
  await vi.waitFor(() => expect(opened()).toHaveLength(1))
  below.abort()
  const shown = showWebPage('over', over.signal)
  expect(await covered).toBe(false)
  await vi.waitFor(() => expect(opened()).toHaveLength(2))
  close()
  expect(await shown).toBe(true)
  // What is closed already closes nothing else.
  over.abort()
  // The single call stems from `below.abort()`; 'over' ended by the event, so its late abort finds
  // nothing waiting.
  expect(InAppBrowser.close).toHaveBeenCalledOnce()
})
