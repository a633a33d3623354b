import type {Item, Tools} from './entries'

/**
 * Returns what the user can do with an answer. Only text can be copied, and an answer with nothing but banners can't
 * even be rated.
 */
export function toolsOf(items: readonly Item[]): Tools {
  if (items.some(({kind}) => kind === 'text' || kind === 'markdown')) return 'copy'
  return items.length > 0 && items.every(({kind}) => kind === 'banner') ? 'none' : 'rate'
}
