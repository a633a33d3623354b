/** Splits a text at every occurrence of a word, ignoring case. */
export function splitAtWord(text: string, word: string): {text: string; isWord: boolean}[] {
  if (!word) return [{text, isWord: false}]
  const literal = word.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&')
  return text
    .split(new RegExp(`(${literal})`, 'i'))
    .map((piece, at) => ({text: piece, isWord: at % 2 === 1}))
    .filter(piece => piece.text)
}
