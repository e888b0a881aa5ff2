import { onPhone } from './app'

/** Answers whether the text can be pasted now. */
export async function copyText(text: string) {
  try {
    if (!onPhone()) await navigator.clipboard.writeText(text)
    else await (await import('@capacitor/clipboard')).Clipboard.write({ string: text })
    return true
  } catch {
    return false
  }
}
