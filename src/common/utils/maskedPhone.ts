/** Of a mobile phone number the middle four digits aren't shown: "138****8000". */
export const maskedPhone = (phone: string | null | undefined) => phone?.replace(/(\d{3})\d{4}(\d{4})/, '$1****$2') ?? ''
