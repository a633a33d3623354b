import {truncateTyped} from './truncateTyped'

export interface TextRules {
  /** Whether every change is rejected. */
  locked?: boolean | undefined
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
  const {locked, match, matchEmpty, refuse, rewrite, strip, maxLength} = rules
  if (locked) return undefined
  const isExempt = next === '' && !matchEmpty
  if (match && !isExempt && !matches(match, next)) return undefined
  if (refuse && matches(refuse, next)) return undefined

  const rewritten = rewrite?.(next) ?? next
  const text = strip ? rewritten.replace(strip, '') : rewritten
  return maxLength === undefined ? text : truncateTyped(text, before, maxLength)
}

function matches(pattern: RegExp, text: string): boolean {
  // With the flags g and y, a pattern would continue where its last match ended.
  const flags = pattern.flags.replace(/[gy]/g, '')
  return new RegExp(pattern.source, flags).test(text)
}
