import { toast } from '@/shell/feedback'

export const show = (text: string) => toast(text)
