import { ref } from 'vue'
import { hideLoading, showLoading, type Toast, toast } from '@/shell/feedback'
import { type Page, topPage } from '@/shell/pages'
import { upload as transfer } from '@/shell/phone/transfer'
import { withinWork } from '@/shell/work'
import { getToken } from '../handler/userDataHandler'
import { type ApiReply, NO_NETWORK, succeeded } from './Service'
import { file_url } from './settings'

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

/** Uploads under way, and the page that each belongs to. They end with whether they went well. */
const underWay = new Map<Promise<boolean>, Page | undefined>()
let failure: Toast | undefined

export const uploading = ref(false)

/** Waits for the uploads of the page on top. False where one failed: what it belongs to isn't complete. */
export async function whenUploaded() {
  const own = [...underWay].filter(([, page]) => page === topPage())
  return (await withinWork(Promise.all(own.map(([ended]) => ended)))).every(Boolean)
}

const NO_REPLY: Toast = { text: '上传失败', icon: 'error', duration: 1000 }
const REFUSED: Toast = { text: NO_NETWORK, duration: 1000 }

async function send(file: File): Promise<StoredFile | Toast> {
  const headers = { Authorization: `Bearer ${getToken()}` }
  const text = await transfer(`${file_url}storage/file/upload/upload`, file, headers).catch(() => undefined)
  if (text === undefined) return NO_REPLY
  try {
    const reply: ApiReply<StoredFile | null> = JSON.parse(text)
    return succeeded(reply) && reply.data?.link ? reply.data : REFUSED
  } catch {
    return REFUSED
  }
}

async function store(file: File, use: (stored: StoredFile) => void) {
  const outcome = await withinWork(send(file))
  const stored = 'link' in outcome
  if (stored) use(outcome)
  else failure = outcome
  return stored
}

function end(upload: Promise<boolean>) {
  underWay.delete(upload)
  if (underWay.size) return
  uploading.value = false
  hideLoading()
  if (failure) toast(failure)
  failure = undefined
}

/**
 * Uploads files side by side and hands each over as soon as it is stored. The indicator stays until no upload is under
 * way any more; only then the user reads what went wrong, for a toast would end it.
 */
export async function upload(files: File[], use: (stored: StoredFile) => void) {
  if (!files.length) return
  uploading.value = true
  showLoading('上传资源中...')
  await Promise.all(
    files.map(file => {
      const stored = store(file, use)
      underWay.set(stored, topPage())
      return stored.finally(() => end(stored))
    }),
  )
}
