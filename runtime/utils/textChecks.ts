/** ASCII letters, digits and symbols except the backslash, and all spaces. */
const wrappableCharacters = /[\w\s!-/:-@[\]^`{-~]/g

/** Inserts zero-width spaces so that long Latin names can wrap anywhere. */
export const displayText = (text = ''): string => text.replace(wrappableCharacters, '$&\u200B')

/** Returns the type of an account name. A string of digits is a phone number. */
export function getAccountType(text = ''): 'phone' | 'email' | '' {
  if (/^\d*$/.test(text)) return 'phone'
  return /^[A-Za-z0-9.@_-]+$/.test(text) ? 'email' : ''
}

/** Whether a string is an e-mail address such as "anna.b-c@mail.example.org". */
export const checkEmail = (text: string): boolean => /^(\w-*\.*)+@(\w-*\.*)+\.\w{2,}$/.test(text)
/** Whether a string is a mainland mobile number without the country code. */
export const checkPhone = (text: string): boolean => /^1\d{10}$/.test(text)

export const hasCapital = (text: string): boolean => /[A-Z]/.test(text)
export const hasLowercase = (text: string): boolean => /[a-z]/.test(text)
export const hasNumber = (text: string): boolean => /\d/.test(text)
/** Whether a string contains anything other than ASCII letters, despite the function's name. */
export const hasLetter = (text: string): boolean => /[^A-Za-z]/.test(text)
/** Whether a string contains anything other than ASCII letters and digits. */
export const hasOther = (text: string): boolean => /[^A-Za-z\d]/.test(text)
export const hasNumberLength = (text: string): number => text.replace(/\D/g, '').length

/** Finds all `key=value` pairs in a string, without decoding them. If a key repeats, the last value wins. */
export const queryURLparamsRegEs5 = (text: string): Record<string, string> =>
  Object.fromEntries(Array.from(text.matchAll(/([^?=&]+)=([^?=&]+)/g), ([, key, value]) => [key, value]))
