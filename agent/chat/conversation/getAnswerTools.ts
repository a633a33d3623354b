import type {AnswerItem, AnswerTools} from './entries'

/**
 * Returns what the user can do with an answer. Only text can be copied, and an answer with nothing but banners can't
 * even be rated.
 */
export function getAnswerTools(items: readonly AnswerItem[]): AnswerTools {
  if (items.some(({kind}) => kind === 'text' || kind === 'markdown')) return 'copy'
  return items.length > 0 && items.every(({kind}) => kind === 'banner') ? 'none' : 'rate'
}
