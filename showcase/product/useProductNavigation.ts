import {reportError} from '@app/runtime/errors/reportError'
import {useFocusedRaceGuard} from '@app/runtime/screen/useFocusedRaceGuard'
import type {StackNavigationProp} from '@react-navigation/stack'
import type {PlayerState} from '../common/createPlayerReducer'
import {fetchLikes} from '../core/fetchLikes'
import {getProductTarget} from '../core/getProductTarget'
import {buildFeedEntry, toFeedVideo} from '../core/playbackHandover'
import {progressStore} from '../core/progressStore'
import type {Routes} from '../core/routes'
import type {ProductItem, ProductVideo, VideoListEntry} from '../core/types'

/** Returns functions that open the feed or another product on top of a product page, in the same container. */
export function useProductNavigation(navigation: StackNavigationProp<Routes>) {
  const startRequest = useFocusedRaceGuard()

  function openFeed(entry: VideoListEntry) {
    progressStore.saveEntry(entry).catch(reportError)
    navigation.push('VideoScreen', entry)
  }

  return {
    /** Opens the feed, where the page's own video continues. */
    openInFeed(video: ProductVideo, {position, duration, muted}: PlayerState) {
      // Cancels opening a recommended product whose likes are still loading.
      startRequest()
      const start = {currentTime: position, duration, isMuted: muted, shouldSyncOnBack: true}
      openFeed(buildFeedEntry(video, start))
    },
    async openRecommended(product: ProductItem) {
      if (product.id === '') return
      const isCurrent = startRequest()
      if (getProductTarget(product, 'recommended') === 'page') {
        // Use `push`, because `navigate` wouldn't open another screen of the same name.
        navigation.push('ItemScreen', {goodsId: String(product.id)})
        return
      }
      const likes = await fetchLikes(product.id)
      if (!isCurrent()) return
      const start = {currentTime: 0, isMuted: false, shouldSyncOnBack: false}
      openFeed(buildFeedEntry(toFeedVideo(product, likes), start))
    },
  }
}
