import {useCloseLater} from '@app/runtime/screen/useCloseLater'
import {useState} from 'react'
import {sendSceneMessage} from '../../core/messages'
import {useSceneMessages} from '../../core/useSceneMessages'
import {HomeTab} from './homeTab'
import {loadFamilies} from './loadFamilies'

/** Refetches the visible list on pull-to-refresh. The spinner stays until a list reports that it has finished. */
export function usePullToRefresh(tab: HomeTab) {
  const [refreshing, setRefreshing] = useState(false)
  const renewLater = useCloseLater(() =>
    sendSceneMessage({messageType: tab === HomeTab.Recommended ? 'refreshRecommend' : 'refreshList'}),
  )
  useSceneMessages({refreshFinished: () => setRefreshing(false)}, {wrapped: true})
  return {
    refreshing,
    onRefresh() {
      setRefreshing(true)
      renewLater(1000)
      // Also refetch the homes, as the user's role may have changed.
      void loadFamilies()
    },
  }
}
