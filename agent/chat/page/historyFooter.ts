import type {Chat} from '../conversation/entries'

/** Content above the oldest message: an offer to load more, a loading indicator, a text, or nothing. */
export type HistoryFooter = 'offer' | 'loading' | 'end' | 'more' | 'nothing'

export function historyFooter({offer, known, loading, more}: Chat['history']): HistoryFooter {
  if (offer && known) return 'offer'
  if (loading) return 'loading'
  if (!known) return 'nothing'
  return more ? 'more' : 'end'
}
