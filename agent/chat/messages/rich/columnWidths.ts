import {scaleElementSize} from '@app/runtime/phone/screenScale'
import type {Piece, Word} from './readHtml'

/**
 * Sizes in points: width of a letter, space around the text of a cell, and maximum width of that text. Longer words
 * break.
 */
const LETTER = 9
const EDGES = 14
const WIDEST = 200

/** Returns the column widths of a table, wide enough to keep words whole. */
export function columnWidths(table: readonly Piece[]): number[] {
  const rows = rowsOf(table).map(cells => cells.map(cell => longestWord([cell])))
  const columns = Math.max(0, ...rows.map(({length}) => length))
  return Array.from({length: columns}, (_, column) => {
    const letters = Math.max(...rows.map(row => row[column] ?? 0))
    return scaleElementSize(Math.min(WIDEST, letters * LETTER) + EDGES)
  })
}

const rowsOf = (pieces: readonly Piece[]): (readonly Piece[])[] =>
  pieces.flatMap(piece => {
    if ('words' in piece) return []
    return piece.tag === 'tr' ? [piece.pieces] : rowsOf(piece.pieces)
  })

const longestWord = (pieces: readonly Piece[]): number =>
  Math.max(0, ...pieces.map(piece => ('words' in piece ? longestIn(piece.words) : longestWord(piece.pieces))))

const longestIn = (words: readonly Word[]): number =>
  Math.max(0, ...words.map(word => (typeof word === 'string' ? longestPart(word) : longestIn(word.words))))

const longestPart = (text: string) => Math.max(...text.split(/\s+/).map(({length}) => length))
