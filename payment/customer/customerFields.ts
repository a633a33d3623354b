import type {CustomerFieldKey, CustomerFields} from './UserCustomerInfoModel'

const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@.]{2,}$/

const AREA_DIGITS = 2
const NUMBER_DIGITS = 9
/** Number of digits before the hyphen. */
const PREFIX_DIGITS = 5
/** Length of a complete number, including the hyphen. */
const NUMBER_LENGTH = NUMBER_DIGITS + 1

const extractDigits = (text: string) => text.replace(/\D/g, '')

/** Returns what a field should show after the user has changed it from `previousText` to `text`. */
export function formatFieldInput(key: CustomerFieldKey, text: string, previousText: string): string {
  if (key === 'minorPhone') return formatAreaCode(text, previousText)
  if (key === 'majorPhone') return formatPhoneNumber(text.replace(/[^\d-]/g, ''), previousText)
  return text
}

/** Extracts the digits of an area code. Ignores digits typed after it is complete. */
function formatAreaCode(text: string, previousText: string): string {
  const digits = extractDigits(text)
  const wasComplete = previousText.length === AREA_DIGITS
  if (digits.length > AREA_DIGITS && wasComplete) return previousText
  return digits.slice(0, AREA_DIGITS)
}

/**
 * Formats a phone number as `12345-6789`, adding and removing the hyphen as the user types. Ignores digits typed after
 * the number is complete.
 */
function formatPhoneNumber(text: string, previousText: string): string {
  const digits = extractDigits(text)
  // Check this before looking for deletions, as a pasted number can be shorter than the text that it replaces:
  // `123456789` over `98765-4321`.
  const isNewNumber = digits.length === NUMBER_DIGITS && digits !== extractDigits(previousText)
  if (isNewNumber) return addHyphen(digits)
  if (text.length < previousText.length) {
    // If the user has deleted the digit after the hyphen, delete the hyphen, too: `12345-` becomes `12345`.
    const hasOnlyPrefix = text.length === PREFIX_DIGITS + 1
    return hasOnlyPrefix ? text.slice(0, -1) : text
  }
  const wasComplete = previousText.length === NUMBER_LENGTH
  if (digits.length > NUMBER_DIGITS && wasComplete) return previousText
  return addHyphen(digits)
}

/** Formats the digits of a number, which may be incomplete. Drops those after the ninth. */
function addHyphen(digits: string): string {
  if (digits.length < PREFIX_DIGITS) return digits
  return `${digits.slice(0, PREFIX_DIGITS)}-${digits.slice(PREFIX_DIGITS, NUMBER_DIGITS)}`
}

/**
 * Splits a pasted phone number into area code and number, without the country code. Returns undefined if it has too few
 * digits.
 */
export function parsePhoneNumber(text: string): Record<'minorPhone' | 'majorPhone', string> | undefined {
  const digits = extractDigits(text)
  if (digits.length < AREA_DIGITS + NUMBER_DIGITS) return undefined
  const areaCode = digits.slice(0, -NUMBER_DIGITS).slice(-AREA_DIGITS)
  const number = digits.slice(-NUMBER_DIGITS)
  return {minorPhone: areaCode, majorPhone: addHyphen(number)}
}

export function isInvalid(key: CustomerFieldKey, text = ''): boolean {
  switch (key) {
    case 'name':
    case 'phone':
      return text === ''
    case 'email':
      return !EMAIL.test(text.trim())
    case 'minorPhone':
      return text.length !== AREA_DIGITS
    case 'majorPhone':
      return text.length !== NUMBER_LENGTH
    case 'country':
      return false
  }
}

/** Whether all required fields are filled in and none is invalid. */
export const canSubmit = (fields: CustomerFields): boolean =>
  Object.values(fields).every(({isInvalid, show, necessary, value}) => {
    const isMissing = show && necessary && !value
    return !isInvalid && !isMissing
  })
