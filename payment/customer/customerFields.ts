import type {CustomerFieldKey, CustomerFields} from './UserCustomerInfoModel'

const EMAIL = /^(\w-*\.*)+@(\w-*\.*)+(\.\w{2,})+$/
const digits = (text: string) => text.replace(/\D/g, '')

/** Five digits, a hyphen and four more: the hyphen comes and goes by itself. */
function hyphenated(text: string, before: string): string {
  if (text.length < before.length) return text.length === 6 ? text.slice(0, -1) : text
  const all = digits(text)
  return all.length < 5 ? all : `${all.slice(0, 5)}-${all.slice(5)}`
}

/** What a field shows once the user has changed it to `text`. */
export function typed(key: CustomerFieldKey, text: string, before: string): string {
  if (key === 'minorPhone') return digits(text)
  return key === 'majorPhone' ? hyphenated(text.replace(/[^\d-]/g, ''), before) : text
}

const wrong: Partial<Record<CustomerFieldKey, (text: string) => boolean>> = {
  name: text => !text,
  phone: text => !text,
  email: text => !EMAIL.test(text),
  minorPhone: text => text.length !== 2,
  majorPhone: text => text.length !== 10,
}

export const isInvalid = (key: CustomerFieldKey, text = ''): boolean => wrong[key]?.(text) ?? false

export const canSubmit = (fields: CustomerFields): boolean =>
  Object.values(fields).every(({isInvalid, show, necessary, value}) => !isInvalid && (value || !show || !necessary))
