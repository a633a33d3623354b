const MASK = '***'
/** Maximum number of nested URL encodings to look into. No real URL has more. */
const MAX_ENCODINGS = 5
const SECRET_NAMES = [
  String.raw`[\w-]*(?:password|passwordtext|pwd|secret|secretkey|token|cloudkey|authorization|cookie)`,
  String.raw`x-pcs-[\w-]+`,
  String.raw`[\w-]*(?:card_?no|card_?number|cvv|cvc|exp_?year|exp_?month|pay_?info)`,
  String.raw`[\w-]*(?:email|phone|phone_?number|full_?name|cpfinfo)`,
  'customer_?(?:name|country|info_?data)',
  'query_?text|selected_?answer_?option',
  '(?:street_?)?address(?:_?info)?|line1|line2|city|region|postal_?code|latitude|longitude',
].join('|')
/** Matches names only from their start. Otherwise, searching a long string without spaces would take seconds. */
const NAME_START = String.raw`(?<![\w-])`

/** Matches a field name that is secret, such as "accessToken". */
const secretName = new RegExp(`^(?:${SECRET_NAMES})$`, 'i')

/**
 * Returns a copy of the value with all secrets masked, based on the names of their fields. Also covers JSON strings and
 * URLs inside the value.
 */
export function maskSecrets<T>(value: T, ancestors: readonly unknown[] = []): T {
  if (typeof value === 'string') return maskText(value) as T
  if (typeof value !== 'object' || value === null) return value
  if (value instanceof Error) return maskText(String(value)) as T
  if (ancestors.includes(value)) return '[circular]' as T
  const fieldAncestors = [...ancestors, value]
  if (Array.isArray(value)) return value.map(entry => maskSecrets(entry, fieldAncestors)) as T
  const fields = Object.entries(value).map(([name, field]) => {
    const isSecret = Boolean(field) && secretName.test(name)
    return [name, isSecret ? MASK : maskSecrets(field, fieldAncestors)]
  })
  return Object.fromEntries(fields)
}

/** Masks secrets in a string, which may contain JSON, URLs, or one inside the other. */
const maskText = (text: string, encodingLayers = MAX_ENCODINGS): string =>
  maskJson(text) ?? maskPlainText(text, encodingLayers)

/** Matches the name of a secret at the end of a string, such as "address: ". */
const trailingSecretName = new RegExp(String.raw`${NAME_START}(?:${SECRET_NAMES})\s*[=:]\s*$`, 'i')

/**
 * Masks secrets in a string that ends with JSON, possibly after some plain text. Returns undefined for other strings.
 * - `sent {"id":1,"token":"abc"}` becomes `sent {"id":1,"token":"***"}`
 * - `address: {"street":"abc"}` becomes `address: ***`, as all of the JSON is the secret
 */
function maskJson(text: string): string | undefined {
  const start = text.search(/[[{"]/)
  if (start < 0) return undefined
  const prefix = text.slice(0, start)
  const json = text.slice(start)
  let value: unknown
  try {
    value = JSON.parse(json)
  } catch {
    return undefined
  }
  if (trailingSecretName.test(prefix)) return prefix + MASK
  const maskedJson = JSON.stringify(maskSecrets(value))
  // Without secrets, keep the original, which may be formatted differently.
  const hasSecrets = maskedJson !== JSON.stringify(value)
  return maskPlainText(prefix) + (hasSecrets ? maskedJson : json)
}

/**
 * Matches the name, separator and value of a secret, such as `token: abc` or, in JSON that is cut off, `"token":"ab`.
 * Quotes may be escaped, as in a JSON string inside another one.
 */
const secretField = new RegExp(String.raw`${NAME_START}(${SECRET_NAMES})(\\*["']?\s*:\s*)(\\*"[^"]*"?|[^,}\s]+)`, 'gi')

/**
 * Masks secrets in URLs, bridge calls and other strings that don't end with JSON.
 * - `a.example?id=1&token=abc&lang=en` becomes `a.example?id=1&token=***&lang=en`
 * - `wrong token: abc` becomes `wrong token: ***`
 */
const maskPlainText = (text: string, encodingLayers = MAX_ENCODINGS): string =>
  text
    .split('&')
    .map(pair => maskPair(pair, encodingLayers))
    .join('&')
    .replace(secretField, `$1$2${MASK}`)

/** Matches the name of a secret in a URL, such as "token=". */
const secretPair = new RegExp(`${NAME_START}(?:${SECRET_NAMES})=`, 'i')

/**
 * Masks secrets in a part of a URL between two "&".
 * - `a.example?token=abc` becomes `a.example?token=***`
 * - `x=token=abc` becomes `x=token=***`
 * - `url=…` keeps its name, and `maskValue` masks what follows
 */
function maskPair(pair: string, encodingLayers: number): string {
  const secret = secretPair.exec(pair)
  const maskedPair = secret ? pair.slice(0, secret.index + secret[0].length) + MASK : pair
  const separator = maskedPair.indexOf('=')
  if (separator < 0) return maskedPair
  const name = maskedPair.slice(0, separator)
  const value = maskedPair.slice(separator + 1)
  return `${name}=${maskValue(value, encodingLayers)}`
}

/**
 * Masks secrets in a value from a URL, which may itself be a URL or JSON. If it is encoded and contains a secret, it is
 * decoded, masked and encoded again: `%7B%22token%22%3A%22abc%22%7D` becomes `%7B%22token%22%3A%22***%22%7D`.
 */
function maskValue(value: string, encodingLayers: number): string {
  const decoded = value.replace(/(?:%[\da-f]{2})+/gi, tryDecode)
  const isEncoded = decoded !== value
  if (!isEncoded || encodingLayers === 0) return maskJson(value) ?? value
  const masked = maskText(decoded, encodingLayers - 1)
  return masked === decoded ? value : encodeURIComponent(masked)
}

function tryDecode(encoded: string): string {
  try {
    return decodeURIComponent(encoded)
  } catch {
    // Not encoded, so keep it as is.
    return encoded
  }
}
