import { createApp } from 'vue'
import { onPhone } from './app'
import { openOnce, overPage } from './overPage'

/** Reads one code of any kind and answers its text; undefined when cancelled or where there is no camera. */
export const scanCode = async (): Promise<string | undefined> =>
  onPhone()
    ? openOnce(() => import('@capacitor/barcode-scanner'), scanOnPhone)
    : openOnce(() => import('./Scanner.vue'), scanInBrowser)

async function scanOnPhone(scanner: typeof import('@capacitor/barcode-scanner')) {
  try {
    const { ScanResult } = await scanner.CapacitorBarcodeScanner.scanBarcode({
      hint: scanner.CapacitorBarcodeScannerTypeHint.ALL,
      // works on phones without the maker's services too
      android: { scanningLibrary: scanner.CapacitorBarcodeScannerAndroidScanningLibrary.ZXING },
    })
    return ScanResult || undefined
  } catch {}
}

function scanInBrowser({ default: Scanner }: typeof import('./Scanner.vue')) {
  return new Promise<string | undefined>(resolve => {
    const place = document.createElement('div')
    const done = (text?: string) => {
      left()
      view.unmount()
      place.remove()
      resolve(text)
    }
    const view = createApp(Scanner, { onDone: done })
    const { layer, left } = overPage(done)
    layer.append(place)
    view.mount(place)
  })
}
