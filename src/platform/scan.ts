import { tenant } from '@/tenant/profile'
import { choose, vendor } from './vendor'

/** The scanner's names for every kind of code, and for the barcode on goods. */
const ALL = 17
const EAN_13 = 9

interface Found { ScanResult: string, format: number }

const service = vendor('CapacitorBarcodeScanner', {
  async scanBarcode(_: { hint: number }): Promise<Found> {
    const found = await choose<Found | undefined>('扫一扫', '镜头前是什么？', {
      商品条形码: { ScanResult: '6901234561006', format: EAN_13 },
      店员二维码: { ScanResult: `${location.origin}/appdown/?chl=App&UID=1000003&oemId=${tenant.profile.PACK_OEM_ID}`, format: 0 },
      别的二维码: { ScanResult: 'https://weather.example/today', format: 0 },
      取消: undefined,
    })
    if (!found) throw new Error('cancelled')
    return found
  },
})

/** What the shopper held before the camera; nothing when they changed their mind or the camera stayed shut. */
export const scanCode = (): Promise<{ text: string, isGoods: boolean } | undefined> =>
  service(scanner => scanner.scanBarcode({ hint: ALL }))
    .then(({ ScanResult, format }) => ({ text: ScanResult, isGoods: format === EAN_13 }), () => undefined)
