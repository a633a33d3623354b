import type {AnswerButtons, AnswerItem} from './entries'

/**
 * Returns what the user can do with an answer. Only text can be copied, and an answer with nothing but banners can't
 * even be rated.
 */
export function getAnswerButtons(items: readonly AnswerItem[]): AnswerButtons {
  if (items.some(({kind}) => kind === 'text' || kind === 'markdown')) return 'all'
  const hasOnlyBanners = items.length > 0 && items.every(({kind}) => kind === 'banner')
  return hasOnlyBanners ? 'none' : 'rate'
}
