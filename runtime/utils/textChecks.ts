/** Lets long Latin names wrap anywhere. */
export const displayText = (text = ''): string => text.replace(/[\w\s!-/:-@[\]^`{-~]/g, '$&\u200B')

/** What an account's name is: a text of digits is a phone number. */
export function getAccountType(text = ''): 'phone' | 'email' | '' {
  if (/^\d*$/.test(text)) return 'phone'
  return /^[A-Za-z0-9.@_-]+$/.test(text) ? 'email' : ''
}

export const checkEmail = (text: string): boolean => /^(\w-*\.*)+@(\w-*\.*)+\.\w{2,}$/.test(text)
/** A mobile number of the mainland, without its country code. */
export const checkPhone = (text: string): boolean => /^1\d{10}$/.test(text)

export const hasCapital = (text: string): boolean => /[A-Z]/.test(text)
export const hasLowercase = (text: string): boolean => /[a-z]/.test(text)
export const hasNumber = (text: string): boolean => /\d/.test(text)
/** Holds something that is no ASCII letter. */
export const hasLetter = (text: string): boolean => /[^A-Za-z]/.test(text)
/** Holds something that is neither an ASCII letter nor a digit. */
export const hasOther = (text: string): boolean => /[^A-Za-z\d]/.test(text)
export const hasNumberLength = (text: string): number => text.replace(/\D/g, '').length

/** The `key=value` pairs anywhere in a text, as they stand; later ones win. */
export const queryURLparamsRegEs5 = (text: string): Record<string, string> =>
  Object.fromEntries(Array.from(text.matchAll(/([^?=&]+)=([^?=&]+)/g), ([, key, value]) => [key, value]))
