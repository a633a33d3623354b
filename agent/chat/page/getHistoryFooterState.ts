import type {ChatState} from '../conversation/entries'

/**
 * Content above the oldest message. `offer` is a button that loads older messages, `more` and `end` are plain texts.
 */
export type HistoryFooterState = 'offer' | 'loading' | 'end' | 'more' | 'nothing'

export function getHistoryFooterState({offer, exists, loading, more}: ChatState['history']): HistoryFooterState {
  if (offer && exists) return 'offer'
  if (loading) return 'loading'
  if (!exists) return 'nothing'
  return more ? 'more' : 'end'
}
