import {t} from '@app/runtime/i18n/t'
import {showFailureToast} from '@app/runtime/screen/showFailureToast'
import {useRaceGuard} from '@app/runtime/screen/useRaceGuard'
import {startModule} from '../core/bridge'
import {showcaseBundleConfig} from '../core/config'
import {fetchLikes} from '../core/fetchLikes'
import {getProductTarget} from '../core/getProductTarget'
import {hasVideo} from '../core/hasVideo'
import {buildCardProgress, buildFeedEntry, type CardPlayback, toFeedVideo} from '../core/playbackHandover'
import {progressStore} from '../core/progressStore'
import type {RouteName} from '../core/routes'
import type {ItemScreenParams, ProductItem, VideoListEntry} from '../core/types'

export type OpenProduct = (product: ProductItem, playback?: CardPlayback) => void

/** Returns a function that opens a product in its own container, where the video continues from the stored position. */
export function useOpenProduct(): OpenProduct {
  const startRequest = useRaceGuard()
  return (product, playback) => {
    // The server may take a while, so only the latest tap opens a product, and none does once the screen is closed.
    const isCurrent = startRequest()
    const open = getProductTarget(product, 'home') === 'page' ? openPage : openFeed
    open(product, playback, isCurrent).catch(showOpenFailure)
  }
}

async function openPage(product: ProductItem, playback: CardPlayback | undefined, isCurrent: () => boolean) {
  const isVideoProduct = hasVideo(product)
  if (playback && isVideoProduct) await progressStore.save(buildCardProgress(playback))
  else void progressStore.forget()
  if (isCurrent()) await openContainer('ItemScreen', {goodsId: String(product.id), shouldSyncOnBack: isVideoProduct})
}

async function openFeed(product: ProductItem, playback: CardPlayback | undefined, isCurrent: () => boolean) {
  const likes = await fetchLikes(product.id)
  if (!isCurrent()) return
  const entry = buildFeedEntry(toFeedVideo(product, likes), {
    goodsId: String(product.id),
    currentTime: playback?.position ?? 0,
    isMuted: playback?.isMuted ?? true,
    shouldSyncOnBack: hasVideo(product),
  })
  await progressStore.saveEntry(entry)
  if (isCurrent()) await openContainer('VideoScreen', entry)
}

const openContainer = (routeName: RouteName, params: ItemScreenParams | VideoListEntry) =>
  startModule({mk: showcaseBundleConfig.moduleKey, mn: routeName, statusBarStyle: '0', ext: JSON.stringify(params)})

const showOpenFailure = (failure: unknown) => showFailureToast(failure, t('common_rn_error_general_toast'))
