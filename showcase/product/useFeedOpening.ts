import {reportError} from '@app/runtime/errors/reportError'
import {useNewestHere} from '@app/runtime/screen/useNewestHere'
import type {StackNavigationProp} from '@react-navigation/stack'
import type {Player} from '../common/playerReducer'
import {feedEntry, filmOf} from '../core/handover'
import {likesOf} from '../core/likes'
import {progressStore} from '../core/progressStore'
import type {Routes} from '../core/routes'
import type {ProductItem, ProductVideo, VideoListEntry} from '../core/types'
import {whereTo} from '../core/whereTo'

/** Returns functions that open the video feed or another product above a product page, in the same container. */
export function useFeedOpening(navigation: StackNavigationProp<Routes>) {
  const begin = useNewestHere()

  function openFeed(entry: VideoListEntry) {
    progressStore.saveEntry(entry).catch(reportError)
    navigation.push('VideoScreen', entry)
  }

  return {
    /** Continues the page's own video in the feed, which hands it back on closing. */
    openFull({productId, videoUrl, videoMainTitle, videoSubTitle, ...likes}: ProductVideo, player: Player) {
      begin()
      const {shareSwitch, enjoySwitch, enjoyNum, enjoyFlag} = likes
      const film = {productId, videoUrl, videoMainTitle, videoSubTitle, shareSwitch, enjoySwitch, enjoyNum, enjoyFlag}
      const {position, duration, muted} = player
      openFeed(feedEntry(film, {currentTime: position, duration, isMuted: muted, shouldSyncOnBack: true}))
    },
    async openRecommended(product: ProductItem) {
      if (product.id === '') return
      const isWanted = begin()
      if (whereTo(product, 'recommended') === 'page') {
        // Use `push`: otherwise the current page would only switch to the other product, and Back would close it.
        navigation.push('ItemScreen', {goodsId: String(product.id)})
        return
      }
      const likes = await likesOf(product.id)
      if (!isWanted()) return
      openFeed(feedEntry(filmOf(product, likes), {currentTime: 0, isMuted: false, shouldSyncOnBack: false}))
    },
  }
}
