/** Besides web pages: the phone itself, the app stores, and the chat and payment apps that shops lead to. */
const SCHEMES = ['tel:', 'sms:', 'mailto:', 'itms-apps:', 'market:', 'weixin:', 'alipays:']

/** Opens an address outside the app: a web page in the browser, any other in the app that it belongs to. */
export function openUrl(url: string) {
  const protocol = URL.canParse(url) ? new URL(url).protocol : ''
  if (/^https?:$/.test(protocol)) window.open(url, '_blank', 'noopener')
  else if (SCHEMES.includes(protocol)) location.href = url
  else console.warn('no address to open:', url)
}
