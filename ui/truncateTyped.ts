/**
 * Matches what users see as one character: a flag, which is a pair of code points, or any code point together with what
 * changes it. In the order of the pattern: accents, emoji styles, the frame of a keycap, skin tones, the regions of
 * flags such as Scotland's, and joined emoji.
 */
const CHARACTER =
  /[\u{1F1E6}-\u{1F1FF}]{2}|[\s\S](?:[\u0300-\u036F]|[\uFE00-\uFE0F]|\u20E3|[\u{1F3FB}-\u{1F3FF}]|[\u{E0020}-\u{E007F}]|\u200D[\s\S]?)*/gu
/** Matches the rest of a flag or emoji that the phone itself has cut in half. */
const HALF_CHARACTER = /^[\u{1F1E6}-\u{1F1FF}\uD800-\uDFFF]$/u

/** Cuts what the user has typed or pasted into `oldText` to fit the limit, but not the text around it. */
export function truncateTyped(text: string, oldText: string, limit: number): string {
  const characters = text.match(CHARACTER) ?? []
  const oldCharacters = oldText.match(CHARACTER) ?? []

  // The typed part begins at the first character that differs from the old text, and ends after the last one.
  let start = 0
  while (start < characters.length && characters[start] === oldCharacters[start]) start++
  let end = characters.length
  let oldEnd = oldCharacters.length
  while (end > start && oldEnd > start && characters[end - 1] === oldCharacters[oldEnd - 1]) {
    end--
    oldEnd--
  }
  const textBefore = characters.slice(0, start).join('')
  const typedCharacters = characters.slice(start, end)
  const textAfter = characters.slice(end).join('')

  let room = limit - textBefore.length - textAfter.length
  let accepted = ''
  for (const character of typedCharacters) {
    room -= character.length
    if (room < 0) break
    if (!HALF_CHARACTER.test(character)) accepted += character
  }
  return textBefore + accepted + textAfter
}
