import {scaleElementSize} from '@app/runtime/phone/screenScale'
import type {HtmlBlock, HtmlInline} from './parseHtml'

/** Sizes in points. A word wider than `MAX_TEXT_WIDTH` is broken. */
const LETTER_WIDTH = 9
const CELL_PADDING = 14
const MAX_TEXT_WIDTH = 200

/** Returns the column widths of a table, wide enough to keep words whole. */
export function getColumnWidths(table: readonly HtmlBlock[]): number[] {
  const rows = getRows(table).map(cells => cells.map(cell => getLongestWordLengthInBlocks([cell])))
  const columns = Math.max(0, ...rows.map(({length}) => length))
  return Array.from({length: columns}, (_, column) => {
    const letters = Math.max(...rows.map(row => row[column] ?? 0))
    return scaleElementSize(Math.min(MAX_TEXT_WIDTH, letters * LETTER_WIDTH) + CELL_PADDING)
  })
}

const getRows = (blocks: readonly HtmlBlock[]): (readonly HtmlBlock[])[] =>
  blocks.flatMap(block => {
    if ('inlines' in block) return []
    return block.tag === 'tr' ? [block.children] : getRows(block.children)
  })

const getLongestWordLengthInBlocks = (blocks: readonly HtmlBlock[]): number =>
  Math.max(
    0,
    ...blocks.map(block =>
      'inlines' in block ? getLongestWordLengthInInlines(block.inlines) : getLongestWordLengthInBlocks(block.children),
    ),
  )

const getLongestWordLengthInInlines = (inlines: readonly HtmlInline[]): number =>
  Math.max(
    0,
    ...inlines.map(inline =>
      typeof inline === 'string' ? getLongestWordLength(inline) : getLongestWordLengthInInlines(inline.inlines),
    ),
  )

const getLongestWordLength = (text: string) => Math.max(...text.split(/\s+/).map(({length}) => length))
