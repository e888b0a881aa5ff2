/** Finds a code in what the camera sees: by the browser's own means, where there are any, else a QR code by ours. */

interface Detector {
  detect(source: HTMLVideoElement): Promise<{ rawValue: string }[]>
}
declare const BarcodeDetector: { new (): Detector; getSupportedFormats(): Promise<string[]> } | undefined

export async function codeReader(): Promise<(video: HTMLVideoElement) => Promise<string | undefined>> {
  if (typeof BarcodeDetector !== 'undefined' && (await BarcodeDetector.getSupportedFormats()).length) {
    const detector = new BarcodeDetector()
    return async video => (await detector.detect(video))[0]?.rawValue
  }
  const { default: readQr } = await import('jsqr')
  const canvas = document.createElement('canvas')
  const pen = canvas.getContext('2d', { willReadFrequently: true })!
  return async video => {
    canvas.width = video.videoWidth
    canvas.height = video.videoHeight
    pen.drawImage(video, 0, 0)
    const { data, width, height } = pen.getImageData(0, 0, canvas.width, canvas.height)
    const code = readQr(data, width, height)
    // texts that aren't UTF-8 come empty
    return code ? code.data || new TextDecoder('gb18030').decode(new Uint8Array(code.binaryData)) : undefined
  }
}
