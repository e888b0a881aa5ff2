import { Capacitor } from '@capacitor/core'
import { ask, choose } from '../feedback'
import { onPhone } from './app'
import { openOnce } from './overPage'
import { hasRight } from './rights'

/** Lets the user choose pictures, a video or a file. Nothing chosen, for whatever reason, is an empty list. */

export type Source = 'camera' | 'album'
interface Wanted {
  /** The most pictures that may be chosen. */
  count?: number
  sources?: Source[]
}

const everywhere: Source[] = ['camera', 'album']

const refusals: Record<string, string> = {
  camera: '摄像头权限尚未打开，请到系统设置里打开权限',
  photos: '读写设备上的照片及文件权限尚未打开，请到系统设置里打开权限',
}

/** A choice that the phone refuses for want of a right is explained; a cancelled one isn't worth a word. */
async function chosen(run: () => Promise<File[] | undefined>) {
  try {
    return (await run()) ?? []
  } catch (error) {
    const [, right] = /denied access to (camera|photos)/.exec(`${error}`) ?? []
    if (right) await ask({ title: '温馨提示', content: refusals[right], showCancel: false })
    return []
  }
}

/** The web view's own chooser. Browsers on phones offer camera and album by themselves. */
function fromBrowser(accept: string, count: number, sources = everywhere) {
  return new Promise<File[]>(resolve => {
    const input = Object.assign(document.createElement('input'), { type: 'file', accept, multiple: count > 1 })
    if (!sources.includes('album')) input.capture = 'environment'
    input.onchange = () => resolve([...input.files!].slice(0, count))
    input.oncancel = () => resolve([])
    input.click()
  })
}

async function sourceOf(sources: Source[]): Promise<Source | undefined> {
  if (sources.length < 2) return sources[0]
  const names = { 拍摄: 'camera', 从相册选择: 'album' } as const
  return names[(await choose(Object.keys(names))) as keyof typeof names]
}

async function fileAt(path: string, name: string) {
  const content = await (await fetch(path)).blob()
  return new File([content], name, { type: content.type })
}

export async function choosePictures({ count = 1, sources = everywhere }: Wanted = {}): Promise<File[]> {
  if (!onPhone()) return fromBrowser('image/*', count, sources)
  const source = await sourceOf(sources)
  if (!source) return []
  const load = () => import('@capacitor/camera')
  return chosen(() =>
    openOnce(load, async ({ Camera, CameraResultType, CameraSource }) => {
      // as sharp as a screen shows, at a fraction of the size
      const quality = 80
      const photos =
        source === 'album'
          ? (await Camera.pickImages({ quality, limit: count })).photos.slice(0, count)
          : [await Camera.getPhoto({ quality, source: CameraSource.Camera, resultType: CameraResultType.Uri })]
      return Promise.all(photos.map(photo => fileAt(photo.webPath!, `picture.${photo.format}`)))
    }),
  )
}

/** One video, as it was recorded. */
export async function chooseVideo({ sources = everywhere }: Pick<Wanted, 'sources'> = {}): Promise<File[]> {
  if (!onPhone()) return fromBrowser('video/*', 1, sources)
  const source = await sourceOf(sources)
  if (!source) return []
  return chosen(async () => {
    if (source === 'camera') {
      const files = await fromBrowser('video/*', 1, [source])
      // a web view that may not use the camera only says that nothing was chosen
      if (!files.length && !(await hasRight('camera'))) throw new Error('denied access to camera')
      return files
    }
    const load = () => import('@capawesome/capacitor-file-picker')
    return openOnce(load, async ({ FilePicker }) => {
      const { files } = await FilePicker.pickVideos({ limit: 1 })
      return Promise.all(files.map(file => fileAt(Capacitor.convertFileSrc(file.path!), file.name)))
    })
  })
}

export const chooseFile = () => fromBrowser('', 1)
