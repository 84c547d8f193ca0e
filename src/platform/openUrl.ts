/** Besides web pages: the phone itself, the app stores, and the chat, payment and map apps that shops lead to. */
const SCHEMES = ['tel:', 'sms:', 'mailto:', 'itms-apps:', 'market:', 'weixin:', 'alipays:', 'baidumap:', 'androidamap:', 'iosamap:']

/** Opens an address outside the app: a web page in the browser, any other in the app that it belongs to. */
export function openUrl(url: string) {
  const protocol = URL.canParse(url) ? new URL(url).protocol : ''
  if (/^https?:$/.test(protocol)) window.open(url, '_blank', 'noopener')
  else if (SCHEMES.includes(protocol)) location.href = url
  else console.warn('no address to open:', url)
}

/** Opens an app by an address of its own. False when the phone stays where it is, having no such app. */
export const openApp = (url: string) => new Promise<boolean>(resolve => {
  const leave = () => settle(true)
  const patience = setTimeout(() => settle(false), 1500)
  function settle(opened: boolean) {
    clearTimeout(patience)
    document.removeEventListener('visibilitychange', leave)
    resolve(opened)
  }
  document.addEventListener('visibilitychange', leave)
  openUrl(url)
})
