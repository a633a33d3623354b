import type {Item, Tools} from './entries'

/** What the user can do with an answer: texts can be copied, and banners alone are not even rated. */
export function toolsOf(items: readonly Item[]): Tools {
  if (items.some(({kind}) => kind === 'text' || kind === 'markdown')) return 'copy'
  return items.length > 0 && items.every(({kind}) => kind === 'banner') ? 'none' : 'rate'
}
