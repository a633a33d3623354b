export interface TextRules {
  /** Pattern that a new text must match. An empty text is exempt, unless `matchEmpty` is set. */
  match?: RegExp | undefined
  matchEmpty?: boolean | undefined
  /** Pattern that a new text must not match. */
  refuse?: RegExp | undefined
  /** Returns a replacement for the typed text, or undefined to keep it. */
  rewrite?: ((text: string) => string | undefined) | undefined
  /** Pattern to remove from the text. Add the `g` flag to remove every match. */
  strip?: RegExp | undefined
  /** Maximum length of the text. What doesn't fit is cut from the typed or pasted part. */
  maxLength?: number | undefined
}

/** Returns the text that a field accepts when typing or pasting changes `before` to `next`, or undefined to refuse. */
export function acceptText(next: string, rules: TextRules = {}, before = ''): string | undefined {
  const {match, matchEmpty, refuse, rewrite, strip, maxLength} = rules
  if (match && (next !== '' || matchEmpty) && !matches(match, next)) return undefined
  if (refuse && matches(refuse, next)) return undefined
  const text = (rewrite?.(next) ?? next).replace(strip ?? /$^/, '')
  return maxLength === undefined ? text : fitting(text, before, maxLength)
}

// Drops the flags g and y, with which a pattern would continue where its last match ended.
const matches = (pattern: RegExp, text: string) =>
  new RegExp(pattern.source, pattern.flags.replace(/[gy]/g, '')).test(text)

/** Matches what users see as one character: a flag, a letter with its accents, or a family emoji. */
const SIGN =
  /[\u{1F1E6}-\u{1F1FF}]{2}|[\s\S](?:[\u0300-\u036F]|[\uFE00-\uFE0F]|\u20E3|[\u{1F3FB}-\u{1F3FF}]|[\u{E0020}-\u{E007F}]|\u200D[\s\S]?)*/gu
/** Matches the rest of a flag or emoji that the phone itself has cut in half. */
const PIECE = /^[\u{1F1E6}-\u{1F1FF}\uD800-\uDFFF]$/u

/** Cuts the typed characters to the limit, but not the text around them. */
function fitting(text: string, before: string, limit: number): string {
  const [signs, old] = [text.match(SIGN) ?? [], before.match(SIGN) ?? []]
  const most = Math.min(signs.length, old.length)
  let start = 0
  while (start < most && signs[start] === old[start]) start++
  let end = 0
  while (end < most - start && signs.at(-1 - end) === old.at(-1 - end)) end++
  const typed = signs.slice(start, signs.length - end)
  let room = limit - (text.length - typed.join('').length)
  const fits = typed.filter(sign => {
    room -= sign.length
    return room >= 0 && !PIECE.test(sign)
  })
  return [...signs.slice(0, start), ...fits, ...signs.slice(signs.length - end)].join('')
}
