import {useCloseLater} from '@app/runtime/screen/useCloseLater'
import {useState} from 'react'
import {sendSceneMessage} from '../../core/messages'
import {useSceneMessages} from '../../core/useSceneMessages'
import {HomeTab} from './homeTab'
import {loadFamilies} from './loadFamilies'

/** Renews the list in view; the mark turns until a list says that it has finished. */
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
      // Also what the user may do by now.
      void loadFamilies()
    },
  }
}
