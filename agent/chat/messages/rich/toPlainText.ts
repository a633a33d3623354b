import type {HtmlBlock, HtmlInline} from './parseHtml'

/** Returns the visible text, with one line for each block and without tables. */
export const toPlainText = (pieces: readonly HtmlBlock[]): string =>
  pieces
    .map(piece => {
      if ('words' in piece) return piece.words.map(getInlineText).join('')
      return piece.tag === 'table' ? '' : toPlainText(piece.children)
    })
    .filter(Boolean)
    .join('\n')

const getInlineText = (word: HtmlInline): string =>
  typeof word === 'string' ? word : word.words.map(getInlineText).join('')
