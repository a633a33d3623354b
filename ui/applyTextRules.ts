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

/** Returns the text to accept when the user changes `before` to `next`, or undefined if the change is rejected. */
export function applyTextRules(next: string, rules: TextRules = {}, before = ''): string | undefined {
  const {match, matchEmpty, refuse, rewrite, strip, maxLength} = rules
  if (match && (next !== '' || matchEmpty) && !matches(match, next)) return undefined
  if (refuse && matches(refuse, next)) return undefined
  const text = (rewrite?.(next) ?? next).replace(strip ?? /$^/, '')
  return maxLength === undefined ? text : truncateTyped(text, before, maxLength)
}

// Drops the flags g and y, with which a pattern would continue where its last match ended.
const matches = (pattern: RegExp, text: string) =>
  new RegExp(pattern.source, pattern.flags.replace(/[gy]/g, '')).test(text)

/** Matches what users see as one character: a flag, a letter with its accents, or a family emoji. */
const CHARACTER =
  /[\u{1F1E6}-\u{1F1FF}]{2}|[\s\S](?:[\u0300-\u036F]|[\uFE00-\uFE0F]|\u20E3|[\u{1F3FB}-\u{1F3FF}]|[\u{E0020}-\u{E007F}]|\u200D[\s\S]?)*/gu
/** Matches the rest of a flag or emoji that the phone itself has cut in half. */
const HALF_CHARACTER = /^[\u{1F1E6}-\u{1F1FF}\uD800-\uDFFF]$/u

/** Cuts the typed characters to the limit, but not the text around them. */
function truncateTyped(text: string, before: string, limit: number): string {
  const [characters, old] = [text.match(CHARACTER) ?? [], before.match(CHARACTER) ?? []]
  const most = Math.min(characters.length, old.length)
  let start = 0
  while (start < most && characters[start] === old[start]) start++
  let end = 0
  while (end < most - start && characters.at(-1 - end) === old.at(-1 - end)) end++
  const typed = characters.slice(start, characters.length - end)
  let room = limit - (text.length - typed.join('').length)
  const fits = typed.filter(sign => {
    room -= sign.length
    return room >= 0 && !HALF_CHARACTER.test(sign)
  })
  return [...characters.slice(0, start), ...fits, ...characters.slice(characters.length - end)].join('')
}
