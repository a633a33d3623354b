import type {CustomerFieldKey, CustomerFields} from './UserCustomerInfoModel'

const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@.]{2,}$/
const extractDigits = (text: string) => text.replace(/\D/g, '')

const AREA_DIGITS = 2
const NUMBER_DIGITS = 9
const FULL_NUMBER = NUMBER_DIGITS + 1

/**
 * Formats a phone number as `12345-6789`, adding and removing the hyphen as the user types. Ignores digits typed after
 * the number is complete.
 */
function formatPhoneNumber(text: string, previousText: string): string {
  const all = extractDigits(text)
  // Pasting nine digits over a complete number also makes the text shorter, as the hyphen is missing. Deleting only the
  // hyphen keeps the digits, so the two can be told apart.
  const isPasted = all.length === NUMBER_DIGITS && all !== extractDigits(previousText)
  if (text.length < previousText.length && !isPasted) return text.length === 6 ? text.slice(0, -1) : text
  if (all.length > NUMBER_DIGITS && previousText.length === FULL_NUMBER) return previousText
  return all.length < 5 ? all : `${all.slice(0, 5)}-${all.slice(5, NUMBER_DIGITS)}`
}

/** Returns what a field should show after the user has changed it from `previousText` to `text`. */
export function formatFieldInput(key: CustomerFieldKey, text: string, previousText: string): string {
  if (key === 'minorPhone') {
    const area = extractDigits(text)
    return area.length > AREA_DIGITS && previousText.length === AREA_DIGITS ? previousText : area.slice(0, AREA_DIGITS)
  }
  return key === 'majorPhone' ? formatPhoneNumber(text.replace(/[^\d-]/g, ''), previousText) : text
}

/**
 * Splits a pasted phone number into area code and number, without the country code. Returns undefined if it has too few
 * digits.
 */
export function parsePhoneNumber(text: string): Record<'minorPhone' | 'majorPhone', string> | undefined {
  const all = extractDigits(text)
  if (all.length < AREA_DIGITS + NUMBER_DIGITS) return undefined
  const number = all.slice(-NUMBER_DIGITS)
  return {minorPhone: all.slice(0, -NUMBER_DIGITS).slice(-AREA_DIGITS), majorPhone: formatPhoneNumber(number, '')}
}

const invalidChecks: Partial<Record<CustomerFieldKey, (text: string) => boolean>> = {
  name: text => !text,
  phone: text => !text,
  email: text => !EMAIL.test(text.trim()),
  minorPhone: text => text.length !== AREA_DIGITS,
  majorPhone: text => text.length !== FULL_NUMBER,
}

export const isInvalid = (key: CustomerFieldKey, text = ''): boolean => invalidChecks[key]?.(text) ?? false

export const canSubmit = (fields: CustomerFields): boolean =>
  Object.values(fields).every(({isInvalid, show, necessary, value}) => !isInvalid && (value || !show || !necessary))
