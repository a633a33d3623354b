import {t} from '@app/runtime/i18n/t'
import {showFailureToast} from '@app/runtime/screen/showFailureToast'
import {useRaceGuard} from '@app/runtime/screen/useRaceGuard'
import {startModule} from '../core/bridge'
import {showcaseBundleConfig} from '../core/config'
import {fetchLikes} from '../core/fetchLikes'
import {getProductTarget} from '../core/getProductTarget'
import {hasVideo} from '../core/hasVideo'
import {buildCardProgress, buildFeedEntry, toFeedVideo} from '../core/playbackHandover'
import {progressStore} from '../core/progressStore'
import type {RouteName} from '../core/routes'
import type {ItemScreenParams, ProductItem, VideoListEntry} from '../core/types'

/** Playback state of a product's video on the home screen. Products with only an image have none. */
export interface CardPlayback {
  /** Playback position in seconds. */
  position: number
  isMuted: boolean
}

export type OpenProduct = (product: ProductItem, start?: CardPlayback) => void

const showOpenFailure = (failure: unknown) => showFailureToast(failure, t('common_rn_error_general_toast'))

const openContainer = (routeName: RouteName, params: ItemScreenParams | VideoListEntry) =>
  startModule({mk: showcaseBundleConfig.moduleKey, mn: routeName, statusBarStyle: '0', ext: JSON.stringify(params)})

/** Returns a function that opens a product in its own container, where the video continues from the stored position. */
export function useOpenProduct(): OpenProduct {
  const startRequest = useRaceGuard()

  async function open(product: ProductItem, {position, isMuted}: Partial<CardPlayback>) {
    // The server may take a while, so only the latest tap opens a product, and none does once the screen is closed.
    const isCurrent = startRequest()
    const goodsId = String(product.id)
    const shouldSyncOnBack = hasVideo(product)

    if (getProductTarget(product, 'home') === 'page') {
      const progress = buildCardProgress(shouldSyncOnBack, position ?? 0, isMuted)
      if (progress) await progressStore.save(progress)
      else void progressStore.forget()
      if (isCurrent()) await openContainer('ItemScreen', {goodsId, shouldSyncOnBack})
      return
    }
    const likes = await fetchLikes(product.id)
    if (!isCurrent()) return
    const start = {goodsId, currentTime: position ?? 0, isMuted: isMuted ?? true, shouldSyncOnBack}
    const entry = buildFeedEntry(toFeedVideo(product, likes), start)
    await progressStore.saveEntry(entry)
    if (isCurrent()) await openContainer('VideoScreen', entry)
  }

  return (product, start) => void open(product, start ?? {}).catch(showOpenFailure)
}
