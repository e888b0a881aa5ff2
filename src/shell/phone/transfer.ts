import { onPhone, platform } from './app'
import { encrypted, fetchWithin } from './http'

/** Files on their way to and from servers. */

const TIMEOUT = 60_000
/** Bytes in a millisecond: whoever sends more slowly than this is cut off. */
const SLOWEST = 20

/** Android cuts each character of a form's file name down to a byte; "上" would end the line. So it gets bytes. */
const nameToSend = (name: string) =>
  platform() === 'android' ? String.fromCharCode(...new TextEncoder().encode(name)) : name

/** Sends a file as the form's one field and answers the reply's text, whatever its status. No reply fails. */
export async function upload(url: string, file: File, headers: Record<string, string>) {
  const body = new FormData()
  body.append('file', file, nameToSend(file.name))
  return fetchWithin(TIMEOUT + file.size / SLOWEST, url, { method: 'POST', headers, body }, reply => reply.text())
}

interface DownloadOptions {
  /** The file stays, in a browser as a download of this name. Otherwise it is gone some time. */
  keepAs?: string
  /** Told in whole per cent; browsers tell nothing. */
  onProgress?: (percent: number) => void
}

/** Answers the status and, with 200, where the file lies. No reply fails. */
export async function download(address: string, { keepAs, onProgress }: DownloadOptions = {}) {
  const url = encrypted(address)
  if (!onPhone()) {
    const reply = await fetch(url)
    if (reply.status !== 200) return { status: reply.status, path: '' }
    const path = URL.createObjectURL(await reply.blob())
    if (keepAs) saveInBrowser(path, keepAs)
    return { status: 200, path }
  }
  const [{ FileTransfer }, { Directory, Filesystem }] = await Promise.all([
    import('@capacitor/file-transfer'),
    import('@capacitor/filesystem'),
  ])
  const ending = /\.\w+$/.exec(new URL(url).pathname)?.[0] ?? ''
  const { uri: path } = await Filesystem.getUri({
    directory: keepAs ? Directory.Data : Directory.Cache,
    path: Date.now() + ending,
  })
  const listener = await FileTransfer.addListener('progress', now => {
    if (now.url === url && now.lengthComputable) onProgress?.(Math.floor((100 * now.bytes) / now.contentLength))
  })
  try {
    await FileTransfer.downloadFile({ url, path, progress: true })
    return { status: 200, path }
  } catch (error) {
    const { data } = error as { data?: { httpStatus?: number } }
    if (!data?.httpStatus) throw error
    return { status: data.httpStatus, path: '' }
  } finally {
    await listener.remove()
  }
}

export function saveInBrowser(path: string, name: string) {
  Object.assign(document.createElement('a'), { href: path, download: name }).click()
}

/** Opens a downloaded file in the phone's own viewer. A browser has put it among its downloads, where it opens. */
export async function openDocument(path: string) {
  if (!onPhone()) return
  const { FileOpener } = await import('@capacitor-community/file-opener')
  await FileOpener.open({ filePath: path })
}
