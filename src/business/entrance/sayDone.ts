import { pause, toast } from '@/shell'

/** Says that it worked, and keeps the page from further taps until it goes on. */
export function sayDone(text: string) {
  toast({ text, mask: true, duration: 1000 })
  return pause(1000)
}
