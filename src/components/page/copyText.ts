import { toast } from '@/shell'
import { copyText as copy } from '@/shell/phone/clipboard'

export async function copyText(text: string, shown = 1000) {
  toast((await copy(text)) ? '复制成功' : '复制失败', shown)
}
