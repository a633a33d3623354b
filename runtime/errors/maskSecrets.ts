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
const secretName = new RegExp(`^(?:${SECRET_NAMES})$`, 'i')
/** Matches names only from their start. Otherwise, searching a long string without spaces would take seconds. */
const NAME_START = String.raw`(?<![\w-])`
/** Matches secrets in strings that aren't entirely JSON. The groups are the name, the separator and the value. */
const secretField = new RegExp(String.raw`${NAME_START}(${SECRET_NAMES})(\\*["']?\s*:\s*)(\\*"[^"]*"?|[^,}\s]+)`, 'gi')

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
  const fields = Object.entries(value).map(([name, field]) => [
    name,
    secretName.test(name) && field ? MASK : maskSecrets(field, fieldAncestors),
  ])
  return Object.fromEntries(fields)
}

const maskText = (text: string, encodingLayers = MAX_ENCODINGS): string =>
  maskJson(text) ?? maskPlainText(text, encodingLayers)

/**
 * Masks secrets in a string that ends with JSON, possibly after some plain text. Returns undefined for other strings.
 */
function maskJson(text: string): string | undefined {
  const start = text.search(/[[{"]/)
  if (start < 0) return undefined
  const json = text.slice(start)
  let given: unknown
  try {
    given = JSON.parse(json)
  } catch {
    return undefined
  }
  const prefix = text.slice(0, start)
  if (trailingSecretName.test(prefix)) return prefix + MASK
  const cleaned = JSON.stringify(maskSecrets(given))
  return maskPlainText(prefix) + (cleaned === JSON.stringify(given) ? json : cleaned)
}

const trailingSecretName = new RegExp(String.raw`${NAME_START}(?:${SECRET_NAMES})\s*[=:]\s*$`, 'i')
const secretPair = new RegExp(`${NAME_START}(?:${SECRET_NAMES})=`, 'i')

/** Masks secrets in URLs, bridge calls and other strings that aren't entirely JSON. */
const maskPlainText = (text: string, encodingLayers = MAX_ENCODINGS): string =>
  text
    .split('&')
    .map(pair => maskPair(pair, encodingLayers))
    .join('&')
    .replace(secretField, `$1$2${MASK}`)

/**
 * Masks secrets in a "name=value" pair. The value extends to the end, even if it contains something like another pair.
 */
function maskPair(pair: string, encodingLayers: number): string {
  const secret = secretPair.exec(pair)
  const shown = secret ? pair.slice(0, secret.index + secret[0].length) + MASK : pair
  const value = shown.indexOf('=') + 1
  return value > 0 ? shown.slice(0, value) + maskValue(shown.slice(value), encodingLayers) : shown
}

function maskValue(value: string, encodingLayers: number): string {
  const plain = value.replace(/(?:%[\da-f]{2})+/gi, tryDecode)
  if (plain === value || encodingLayers === 0) return maskJson(value) ?? value
  const cleaned = maskText(plain, encodingLayers - 1)
  return cleaned === plain ? value : encodeURIComponent(cleaned)
}

function tryDecode(encoded: string): string {
  try {
    return decodeURIComponent(encoded)
  } catch {
    // Not encoded, so keep it as is.
    return encoded
  }
}
