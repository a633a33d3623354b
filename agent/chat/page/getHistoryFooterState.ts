import type {ChatState} from '../conversation/entries'

/** Content above the oldest message: a button or a hint that says how to load older ones, or that there are none. */
export type HistoryFooterState = 'tapToLoad' | 'dragToLoad' | 'loading' | 'end' | 'nothing'

export function getHistoryFooterState({offer, exists, loading, more}: ChatState['history']): HistoryFooterState {
  if (offer && exists) return 'tapToLoad'
  if (loading) return 'loading'
  if (!exists) return 'nothing'
  return more ? 'dragToLoad' : 'end'
}
