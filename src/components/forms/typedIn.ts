/** What was typed, without what doesn't belong into the field. That goes at once, also where the value stays as it was. */
export function typedIn({ target }: Event, clean: (text: string) => string) {
  const field = target as HTMLInputElement
  field.value = clean(field.value)
  return field.value
}
