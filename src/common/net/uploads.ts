import { ref } from 'vue'
import { type Page, topPage, withinWork } from '@/shell'

/** Uploads under way, and the page that each belongs to. They end with whether they went well. */
export const underWay = new Map<Promise<boolean>, Page | undefined>()

export const uploading = ref(false)

/** Waits for the uploads of the page on top. False where one failed: what it belongs to isn't complete. */
export async function whenUploaded() {
  const own = [...underWay].filter(([, page]) => page === topPage())
  return (await withinWork(Promise.all(own.map(([ended]) => ended)))).every(Boolean)
}
