import { toast } from '@/shell'

export const show = (text: string) => toast(text)
