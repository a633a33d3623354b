import {useDelayedCall} from '@app/runtime/screen/useDelayedCall'
import {useState} from 'react'
import {sendSceneMessage} from '../../core/messages'
import {useSceneMessages} from '../../core/useSceneMessages'
import {fetchFamilies} from './fetchFamilies'
import {HomeTab} from './homeTab'

/** Refetches the visible list on pull-to-refresh. The spinner stays until a list reports that it has finished. */
export function usePullToRefresh(tab: HomeTab) {
  const [refreshing, setRefreshing] = useState(false)
  const refetchLater = useDelayedCall(() =>
    sendSceneMessage({messageType: tab === HomeTab.Recommended ? 'refreshRecommend' : 'refreshList'}),
  )
  useSceneMessages({refreshFinished: () => setRefreshing(false)}, {acceptsWrapped: true})
  return {
    refreshing,
    onRefresh() {
      setRefreshing(true)
      refetchLater(1000)
      // Also refetch the homes, as the user's role may have changed.
      void fetchFamilies()
    },
  }
}
