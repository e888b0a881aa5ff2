/** What a number field keeps of a text: its first number, with two decimals at most. */
export const firstNumber = (text: string) => /\d+(\.\d{0,2})?/.exec(text)?.[0] ?? ''

const tidied = (text: string) =>
  text
    .replace(/[^\d.]/g, '')
    .replace(/\.{2,}/g, '.')
    .replace(/^0+(?=\d)/, '')

/** An amount that is tidied with each keystroke, also one that begins with its point or was pasted with commas. */
export const plainAmount = (text: string) => /^\d*(\.\d{0,2})?/.exec(tidied(text))![0]
/** The same for a quantity, with as many decimals as are typed. */
export const plainNumber = (text: string) => /^\d*(\.\d*)?/.exec(tidied(text))![0]

export const digits = (text: string) => text.replace(/\D/g, '')

/** Digits only, for a count of at least one. */
export const wholeNumber = (text: string) => text.replace(/\D/g, '').replace(/^0+/, '')
