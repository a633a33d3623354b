import {scaleElementSize} from '@app/runtime/phone/screenScale'
import type {HtmlBlock, HtmlInline} from './parseHtml'

/** Sizes in points. A word wider than `MAX_TEXT_WIDTH` is broken. */
const LETTER_WIDTH = 9
const CELL_PADDING = 14
const MAX_TEXT_WIDTH = 200

/** Returns the column widths of a table, wide enough to keep words whole. */
export function getColumnWidths(table: readonly HtmlBlock[]): number[] {
  const rows = getRows(table).map(cells => cells.map(cell => getLongestWordLength([cell])))
  const columns = Math.max(0, ...rows.map(({length}) => length))
  return Array.from({length: columns}, (_, column) => {
    const letters = Math.max(...rows.map(row => row[column] ?? 0))
    return scaleElementSize(Math.min(MAX_TEXT_WIDTH, letters * LETTER_WIDTH) + CELL_PADDING)
  })
}

const getRows = (pieces: readonly HtmlBlock[]): (readonly HtmlBlock[])[] =>
  pieces.flatMap(piece => {
    if ('words' in piece) return []
    return piece.tag === 'tr' ? [piece.children] : getRows(piece.children)
  })

const getLongestWordLength = (pieces: readonly HtmlBlock[]): number =>
  Math.max(
    0,
    ...pieces.map(piece =>
      'words' in piece ? getLongestInlineLength(piece.words) : getLongestWordLength(piece.children),
    ),
  )

const getLongestInlineLength = (words: readonly HtmlInline[]): number =>
  Math.max(
    0,
    ...words.map(word => (typeof word === 'string' ? getLongestPartLength(word) : getLongestInlineLength(word.words))),
  )

const getLongestPartLength = (text: string) => Math.max(...text.split(/\s+/).map(({length}) => length))
