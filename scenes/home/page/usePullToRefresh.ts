import {useDelayedCall} from '@app/runtime/screen/useDelayedCall'
import {useState} from 'react'
import {HomeTab} from '../../core/homeTab'
import {sendSceneMessage} from '../../core/messages'
import {useHomeMessages} from '../useHomeMessages'
import {fetchFamilies} from './fetchFamilies'

/** Pause before the list is refetched. Pulling again restarts it, so that there is only one request. */
const REFETCH_DELAY_MS = 1000

/**
 * Refetches the visible list on pull-to-refresh. The list reloads when it receives a message, and answers with
 * `refreshFinished`, which hides the spinner.
 */
export function usePullToRefresh(tab: HomeTab) {
  const [refreshing, setRefreshing] = useState(false)
  const refetchLater = useDelayedCall(() => {
    const messageType = tab === HomeTab.Recommended ? 'refreshRecommend' : 'refreshList'
    sendSceneMessage({messageType})
  })
  useHomeMessages({refreshFinished: () => setRefreshing(false)})
  return {
    refreshing,
    onRefresh() {
      setRefreshing(true)
      refetchLater(REFETCH_DELAY_MS)
      // Also refetch the homes, as the user's role may have changed.
      void fetchFamilies()
    },
  }
}
