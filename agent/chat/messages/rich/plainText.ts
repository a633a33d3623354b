import type {Piece, Word} from './readHtml'

/** Returns the visible text, with one line for each block and without tables. */
export const plainText = (pieces: readonly Piece[]): string =>
  pieces
    .map(piece => {
      if ('words' in piece) return piece.words.map(wordText).join('')
      return piece.tag === 'table' ? '' : plainText(piece.pieces)
    })
    .filter(Boolean)
    .join('\n')

const wordText = (word: Word): string => (typeof word === 'string' ? word : word.words.map(wordText).join(''))
