export interface TextRules {
  /** A new text must match it; the empty text is exempt unless `matchEmpty` is set. */
  match?: RegExp | undefined
  matchEmpty?: boolean | undefined
  /** A new text must not match it. */
  refuse?: RegExp | undefined
  /** Takes another text in place of the typed one; undefined leaves it. */
  rewrite?: ((text: string) => string | undefined) | undefined
  /** Every match is taken out. */
  strip?: RegExp | undefined
  /** Longer texts are cut. */
  maxLength?: number | undefined
}

/** The text that a field takes when `next` is typed or pasted; undefined when it keeps what it has. */
export function acceptText(next: string, rules: TextRules = {}): string | undefined {
  const {match, matchEmpty, refuse, rewrite, strip, maxLength} = rules
  if (match && (next !== '' || matchEmpty) && !matches(match, next)) return undefined
  if (refuse && matches(refuse, next)) return undefined
  const text = (rewrite?.(next) ?? next).replace(strip ?? /$^/, '')
  if (maxLength === undefined || text.length <= maxLength) return text
  // A cut must not leave half of a character that takes two places.
  return text.slice(0, maxLength).replace(/[\uD800-\uDBFF]$/, '')
}

// A pattern with the flag g or y goes on from where its last match ended.
const matches = (pattern: RegExp, text: string) =>
  new RegExp(pattern.source, pattern.flags.replace(/[gy]/g, '')).test(text)
