const HIDDEN = '***'
const SECRET_NAMES = [
  String.raw`[\w-]*(?:password|passwordtext|pwd|secret|secretkey|token|cloudkey|authorization|cookie)`,
  String.raw`x-pcs-[\w-]+`,
  String.raw`[\w-]*(?:card_?no|card_?number|cvv|cvc|exp_?year|exp_?month|pay_?info)`,
  String.raw`[\w-]*(?:email|phone|phone_?number|full_?name|cpfinfo)`,
  'customer_?(?:name|country|info_?data)',
  'address|line1|line2|postal_?code|latitude|longitude',
].join('|')
const secretName = new RegExp(`^(?:${SECRET_NAMES})$`, 'i')
/** Names are looked for at their beginning only: else a long text without blanks would take seconds. */
const BEGINNING = String.raw`(?<![\w-])`
/** In a text that is no JSON as a whole: the name, what leads to the value, and the value. */
const secretField = new RegExp(String.raw`${BEGINNING}(${SECRET_NAMES})(\\*["']?\s*:\s*)(\\*"[^"]*"?|[^,}\s]+)`, 'gi')

/** The same value with every secret blanked by its field's name, also inside the JSON texts and addresses it holds. */
export function withoutSecrets<T>(value: T, holders: readonly unknown[] = []): T {
  if (typeof value === 'string') return cleanText(value) as T
  if (typeof value !== 'object' || value === null) return value
  if (value instanceof Error) return cleanText(String(value)) as T
  if (holders.includes(value)) return '[circular]' as T
  const inside = [...holders, value]
  if (Array.isArray(value)) return value.map(entry => withoutSecrets(entry, inside)) as T
  const fields = Object.entries(value).map(([name, field]) => [
    name,
    secretName.test(name) && field ? HIDDEN : withoutSecrets(field, inside),
  ])
  return Object.fromEntries(fields)
}

function cleanText(text: string): string {
  // A report may stand behind a few words of its sender.
  const start = text.search(/[[{"]/)
  if (start < 0) return cleanWords(text)
  const json = text.slice(start)
  try {
    const given: unknown = JSON.parse(json)
    const cleaned = JSON.stringify(withoutSecrets(given))
    return cleanWords(text.slice(0, start)) + (cleaned === JSON.stringify(given) ? json : cleaned)
  } catch {
    return cleanWords(text)
  }
}

const pair = new RegExp(String.raw`${BEGINNING}([\w-]+)=([^&]*)`, 'g')

/** For addresses, bridge calls and whatever else is no JSON as a whole. */
const cleanWords = (text: string): string =>
  text
    .replace(pair, (_, name, value) => `${name}=${secretName.test(name) ? HIDDEN : cleanEncoded(value)}`)
    .replace(secretField, `$1$2${HIDDEN}`)

function cleanEncoded(value: string): string {
  let plain = value
  try {
    plain = decodeURIComponent(value)
  } catch {
    // Not encoded: read as it stands.
  }
  const cleaned = cleanText(plain)
  if (cleaned === plain) return value
  return plain === value ? cleaned : encodeURIComponent(cleaned)
}
