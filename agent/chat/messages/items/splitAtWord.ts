/** Splits a text at every occurrence of a word, ignoring case. */
export function splitAtWord(text: string, word: string): {text: string; isWord: boolean}[] {
  if (!word) return [{text, isWord: false}]
  // As the word is in a group, `split` also returns its occurrences, which are every second piece.
  const pieces = text.split(new RegExp(`(${escapeRegExp(word)})`, 'i'))
  return pieces.map((piece, index) => ({text: piece, isWord: index % 2 === 1})).filter(piece => piece.text !== '')
}

const escapeRegExp = (text: string) => text.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&')
