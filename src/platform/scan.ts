import { hasPlugin, usePlugin } from './plugin'
import { REASONS } from './reasons'
import { toast } from './toast'

/** The scanner's names for every kind of code, for the barcode on goods, and for the camera at the back. */
const ALL = 17
const EAN_13 = 9
const BACK = 1

export const hasScanner = hasPlugin('CapacitorBarcodeScanner')

/** What the shopper held before the camera; nothing when they changed their mind or the camera stayed shut. */
export async function scanCode(): Promise<{ text: string, isGoods: boolean } | undefined> {
  if (!hasScanner) return void toast('请在手机App中使用扫一扫')
  return usePlugin('CapacitorBarcodeScanner', scanner => scanner.scanBarcode({ hint: ALL, cameraDirection: BACK, scanInstructions: `相机${REASONS.camera}` }))
    .then(({ ScanResult, format }) => ({ text: ScanResult, isGoods: format === EAN_13 }), () => undefined)
}
