/** What a number field keeps of a text: its first number, with two decimals at most. */
export const firstNumber = (text: string) => /\d+(\.\d{0,2})?/.exec(text)?.[0] ?? ''

/** Digits only, for a count of at least one. */
export const wholeNumber = (text: string) => text.replace(/\D/g, '').replace(/^0+/, '')
