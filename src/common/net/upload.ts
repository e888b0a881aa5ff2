import { here, hideLoading, type Page, showLoading, stack, type Toast, tabPages, toast, withinWork } from '@/shell'
import { upload as transfer } from '@/shell/phone/transfer'
import { getToken } from '../handler/userDataHandler'
import { type ApiReply, NO_NETWORK, succeeded } from './Service'
import { file_url } from './settings'
import { underWay, uploading } from './uploads'

/** Files go to the file service first; what is saved with a form are the addresses that it answers. */

export interface StoredFile {
  link: string
  fileName: string
  advType?: string
}

/** A picture or video as forms keep it. */
export interface UploadItem {
  resType: 'img' | 'media'
  url: string
}

export const uploadItem = ({ advType, link }: StoredFile): UploadItem => ({
  resType: advType === 'media' ? 'media' : 'img',
  url: link,
})

/** A picture that is stored already. */
export const pictureAt = (url: string): UploadItem => ({ resType: 'img', url })

const failures = new Map<Page | undefined, Toast>()

interface FileService {
  path: string
  waiting: string
  failed: Toast
  /** Told of an answer that is no success by its `code`. Without it the address alone counts. */
  refused?: Toast
}

const usual: FileService = {
  path: 'upload',
  waiting: '上传资源中...',
  failed: { text: '上传失败', icon: 'error', duration: 1000 },
  refused: { text: NO_NETWORK, duration: 1000 },
}
/** For what tells of a fault. */
export const faultService: FileService = { ...usual, refused: undefined }
/** Takes pictures only. */
export const pictureService: FileService = { path: 'img', waiting: '加载中', failed: { text: '上传图片失败' } }

async function send(file: File, { path, failed, refused }: FileService): Promise<StoredFile | Toast> {
  const headers = { Authorization: `Bearer ${getToken()}` }
  const text = await transfer(`${file_url}storage/file/upload/${path}`, file, headers).catch(() => undefined)
  if (text === undefined) return failed
  try {
    const reply: ApiReply<StoredFile | null> = JSON.parse(text)
    if (reply.data?.link && (!refused || succeeded(reply))) return reply.data
  } catch {
    // no JSON
  }
  return refused ?? failed
}

async function store(file: File, use: (stored: StoredFile) => void, page: Page | undefined, service: FileService) {
  const outcome = await withinWork(send(file, service))
  const stored = 'link' in outcome
  if (stored) use(outcome)
  else failures.set(page, outcome)
  return stored
}

const isClosed = (page: Page | undefined) => page && !stack.includes(page) && !tabPages.includes(page)

function end(upload: Promise<boolean>, page: Page | undefined) {
  underWay.delete(upload)
  uploading.value = underWay.size > 0
  if ([...underWay.values()].includes(page)) return
  hideLoading(page)
  const failure = failures.get(page)
  failures.delete(page)
  if (failure && !isClosed(page)) toast(failure)
}

/**
 * Uploads files side by side and hands each over as soon as it is stored. The indicator stays until no upload of the page
 * is under way any more; only then the user reads what went wrong, for a toast would end it.
 */
export async function upload(files: File[], use: (stored: StoredFile) => void, service = usual) {
  if (!files.length) return
  const { page } = here().at
  uploading.value = true
  showLoading(service.waiting)
  await Promise.all(
    files.map(file => {
      const stored = store(file, use, page, service)
      underWay.set(stored, page)
      return stored.finally(() => end(stored, page))
    }),
  )
}
