import type {HtmlInline} from './buildInlines'
import type {HtmlBlock} from './parseHtml'

/** Returns the visible text, with one line for each block and without tables. */
export const toPlainText = (blocks: readonly HtmlBlock[]): string =>
  blocks
    .map(block => {
      if ('inlines' in block) return block.inlines.map(getInlineText).join('')
      return block.tag === 'table' ? '' : toPlainText(block.children)
    })
    .filter(Boolean)
    .join('\n')

const getInlineText = (inline: HtmlInline): string =>
  typeof inline === 'string' ? inline : inline.inlines.map(getInlineText).join('')
