/** Hands a number to the phone's dialler. Whether the call comes about nobody learns; false: there was nothing to dial. */
export function dial(number: string) {
  const digits = number.replace(/[^\d+*#]/g, '')
  if (digits) location.href = `tel:${encodeURIComponent(digits)}`
  return digits !== ''
}
