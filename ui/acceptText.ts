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
  /** What doesn't fit any more is cut from what was typed or pasted. */
  maxLength?: number | undefined
}

/** The text that a field takes when `before` becomes `next` by typing or pasting; undefined when it keeps what it has. */
export function acceptText(next: string, rules: TextRules = {}, before = ''): string | undefined {
  const {match, matchEmpty, refuse, rewrite, strip, maxLength} = rules
  if (match && (next !== '' || matchEmpty) && !matches(match, next)) return undefined
  if (refuse && matches(refuse, next)) return undefined
  const text = (rewrite?.(next) ?? next).replace(strip ?? /$^/, '')
  return maxLength === undefined ? text : fitting(text, before, maxLength)
}

// A pattern with the flag g or y goes on from where its last match ended.
const matches = (pattern: RegExp, text: string) =>
  new RegExp(pattern.source, pattern.flags.replace(/[gy]/g, '')).test(text)

/** What people see as one sign: a flag, a letter with its accents, a family of several emojis. */
const SIGN =
  /[\u{1F1E6}-\u{1F1FF}]{2}|[\s\S](?:[\u0300-\u036F]|[\uFE00-\uFE0F]|\u20E3|[\u{1F3FB}-\u{1F3FF}]|[\u{E0020}-\u{E007F}]|\u200D[\s\S]?)*/gu
/** What a phone leaves of a flag or an emoji that it has cut by itself. */
const PIECE = /^[\u{1F1E6}-\u{1F1FF}\uD800-\uDFFF]$/u

/** What stood around the typed signs stays as it was. */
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
