/** Chinese keyboards write digits and points that no sum can be made of. */
const plain = (text: string) => text.normalize('NFKC').replaceAll('。', '.')

/**
 * Hears `@input` and `@compositionend` of a field that takes certain characters only. What doesn't belong goes at once,
 * also where the value stays as it was; but nobody touches a text that an input method is still putting together.
 */
export function typing(clean: (text: string) => string, take: (text: string) => void) {
  return (event: Event) => {
    if ((event as InputEvent).isComposing) return
    const field = event.target as HTMLInputElement
    field.value = clean(plain(field.value))
    take(field.value)
  }
}
