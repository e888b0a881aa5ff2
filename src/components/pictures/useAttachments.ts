import { computed, ref, watch } from 'vue'
import { type StoredFile, upload } from '@/common/net/upload'
import { checkPermissionSTORAGE_CAMERA } from '@/common/utils/rights'
import { viewPictures } from '@/shell/phone/viewer'

const isPicture = (address: string) => /\.(gif|jpe?g|png)$/i.test(address)

/** Files that are chosen, stored at once and kept in a list, never more than `count`. */
export function useAttachments<Item>(
  list: () => Item[],
  { count, keep }: { count: () => number; keep: (stored: StoredFile, file: File) => Item },
) {
  /** How many are on their way: their places are taken. */
  const coming = ref(0)
  const free = computed(() => count() - list().length - coming.value)

  /** With a new empty list the form begins anew: what is still on its way was meant for the one before. */
  let form = 0
  watch(
    list,
    now => {
      if (now.length) return
      form++
      coming.value = 0
    },
    { flush: 'sync' },
  )

  async function add(choose: (free: number) => Promise<File[]>, allowed: (files: File[]) => boolean = () => true) {
    const mine = form
    if (!(await checkPermissionSTORAGE_CAMERA())) return
    const files = await choose(free.value)
    if (mine !== form || !allowed(files)) return
    await Promise.all(
      // tapped twice, it has asked twice
      files.slice(0, Math.max(0, free.value)).map(async file => {
        coming.value++
        // something else may have been put there meanwhile, as by a template
        await upload([file], stored => mine === form && list().length < count() && list().push(keep(stored, file)))
        if (mine === form) coming.value--
      }),
    )
  }

  return { coming, free, add }
}

/** Opens the viewer on a picture, with the others beside it. */
export const viewAmong = (addresses: string[], first: string) =>
  viewPictures(
    addresses.filter(address => address === first || isPicture(address)),
    first,
  )
