import { isLeft, toast } from '@/shell'
import { download, openDocument } from '@/shell/phone/transfer'
import { sizeTostr } from '../utils/fileSize'
import type { Id } from './endpoint'
import type { MemberFile, MemberFileCmd, MemberFileKind } from './records/memberDetail'
import { type StoredFile, upload } from './upload'

/** The files in a member's archive. */

const endings: Record<MemberFileKind, string[]> = {
  image: ['jpg', 'jpeg', 'png', 'gif'],
  video: ['mp4'],
  excel: ['xlsx', 'xls'],
  pdf: ['pdf'],
}

function typeOf(name: string) {
  const ending = name.split('.').at(-1)!
  return (Object.keys(endings) as MemberFileKind[]).find(type => endings[type].includes(ending))
}

/** Answers what the archive keeps of the file, once that is stored. */
export async function uploadMemberFile(file: File, userId: Id): Promise<MemberFileCmd | undefined> {
  const type = typeOf(file.name)
  if (!type) {
    toast('上传文件只能是 jpg、jpeg、png、gif、mp4、xlsx、xls、pdf格式!')
    return
  }
  const stored: StoredFile[] = []
  await upload([file], one => stored.push(one))
  const [one] = stored
  return one && { name: one.fileName, resourceLink: one.link, size: sizeTostr(file.size), type, userId }
}

/** Keeps the file on the phone and opens it there. */
export async function downloadMemberFile({ name, resourceLink }: MemberFile, duration = 1000) {
  try {
    const { status, path } = await download(resourceLink, { keepAs: name })
    if (status !== 200) return
    toast({ text: '文件已保存', mask: true, duration })
    setTimeout(() => isLeft() || openDocument(path).catch(console.warn), 1500)
  } catch {
    toast({ text: '失败请重新下载', mask: true })
  }
}
