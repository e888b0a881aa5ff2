import { useSubmit } from '@/components/forms/useSubmit'
import { toast } from '@/shell'
import { savePicture } from '@/shell/phone/album'
import { pictureOf } from '@/shell/phone/capture'

/** Puts a part of the page into the phone's album, as a picture. */
export const useDownload = (part: () => HTMLElement | null | undefined) =>
  useSubmit(
    async () => {
      const picture = await pictureOf(part()!).catch(console.warn)
      const address = picture ? URL.createObjectURL(picture) : ''
      const isSaved = Boolean(address) && (await savePicture(address))
      URL.revokeObjectURL(address)
      toast(isSaved ? '图片保存成功' : '图片保存失败')
    },
    { waiting: '下载方案中...' },
  )
