import { createApp } from 'vue'
import { isLeft } from '../pageContext'
import { onPhone } from './app'
import { overPage } from './overPage'

let isOpen = false

/** Reads one code of any kind and answers its text; undefined when cancelled or where there is no camera. */
export async function scanCode(): Promise<string | undefined> {
  // whoever had to wait for something first may look at another page by now
  if (isLeft() || isOpen) return
  isOpen = true
  try {
    return await (onPhone() ? scanOnPhone() : scanInBrowser())
  } finally {
    isOpen = false
  }
}

async function scanOnPhone() {
  const scanner = await import('@capacitor/barcode-scanner')
  try {
    const { ScanResult } = await scanner.CapacitorBarcodeScanner.scanBarcode({
      hint: scanner.CapacitorBarcodeScannerTypeHint.ALL,
      // works on phones without the maker's services too
      android: { scanningLibrary: scanner.CapacitorBarcodeScannerAndroidScanningLibrary.ZXING },
    })
    return ScanResult || undefined
  } catch {}
}

async function scanInBrowser() {
  const { default: Scanner } = await import('./Scanner.vue')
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
