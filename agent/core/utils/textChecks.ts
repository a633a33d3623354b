export const checkEmail = (text: string): boolean => /^\w+([-.]\w+)*@\w+([-.]\w+)*(\.\w{2,})+$/.test(text)
/** Of the mainland. */
export const checkPhone = (text: string): boolean => /^1\d{10}$/.test(text)
/** Holds something that is no ASCII letter. */
export const hasLetter = (text: string): boolean => /[^A-Za-z]/.test(text)
