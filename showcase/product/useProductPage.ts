import {reportError} from '@app/runtime/errors/reportError'
import {useLeave} from '@app/runtime/plugin/useLeave'
import {useRoot} from '@app/runtime/plugin/useRoot'
import type {StackScreenProps} from '@react-navigation/stack'
import {useEffect, useEffectEvent, useState} from 'react'
import {useSharing} from '../common/sharing/useSharing'
import {useIsScreenVisible} from '../common/useIsScreenVisible'
import {useScreenViewTracking} from '../common/useScreenViewTracking'
import {readApp} from '../core/appModel'
import {gotoAppIndex} from '../core/bridge'
import type {Routes} from '../core/routes'
import type {ItemScreenParams} from '../core/types'
import {useProduct} from './useProduct'
import {useProductNavigation} from './useProductNavigation'
import {useProductVideo} from './useProductVideo'

/**
 * Returns the state of a product page and the handlers of its buttons. A handler is undefined if its button is
 * unavailable.
 */
export function useProductPage({navigation, route}: StackScreenProps<Routes, 'ItemScreen'>) {
  const leave = useLeave()
  const {isInFront} = useRoot()
  // Read once, as a container opened later puts its own product into the store.
  const [{goodsId, shouldSyncOnBack}] = useState(() => readLaunchParams(route.params))
  const product = useProduct(goodsId)
  const {detail, likes} = product
  const videoUrl = detail?.videoUrl ?? ''
  /** ID from either field of the server. Unlike `goodsId`, which events and links contain, it may be a number. */
  const productId = detail?.id ?? detail?.productId ?? goodsId
  const sharing = useSharing(sharingIds)
  const videoController = useProductVideo({productId, videoUrl, shouldSyncOnBack})
  const {player, saveProgress} = videoController
  const {openInFeed, openRecommended} = useProductNavigation(navigation)

  const isScreenVisible = useIsScreenVisible()
  const open = useEffectEvent(product.open)
  useEffect(() => {
    if (isScreenVisible) open()
  }, [isScreenVisible])
  useScreenViewTracking('ItemScreen', {
    extraFields: {
      totalDuration: player.duration,
      progressDuration: player.reached,
      totalPlayedDuration: player.watched,
      productId: goodsId,
      productName: detail?.videoMainTitle,
    },
  })

  return {
    product,
    videoController,
    /** Whether to keep the video loaded. While it's being saved, a permission dialog may be in front of the page. */
    keepsVideoLoaded: isInFront || sharing.isSaving,
    back: () => void saveProgress().then(leave),
    goHome: () => void saveProgress().then(gotoAppIndex).catch(reportError),
    reload: goodsId ? product.open : undefined,
    openFullScreen() {
      if (!detail) return
      const {videoMainTitle, videoSubTitle} = detail
      openInFeed({productId, videoUrl, videoMainTitle, videoSubTitle, ...likes}, player)
    },
    openRecommended,
    like: videoUrl && likes.enjoySwitch === 1 ? product.like : undefined,
    share: likes.shareSwitch === 1 ? () => sharing.share({productId: goodsId, videoUrl}) : undefined,
    sheets: sharing.sheets,
  }
}

/** The first screen of a container finds its parameters in the store, later ones in their route. */
function readLaunchParams(routeParams: ItemScreenParams | undefined) {
  const {goodsId, shouldSyncOnBack} = {...readApp(), ...routeParams}
  return {goodsId: String(goodsId ?? ''), shouldSyncOnBack: shouldSyncOnBack === true}
}

const sharingIds = {
  copy: 'm_orvelItem_sharecopylink_4ePLn',
  download: 'm_orvelItem_sharedownload_h9ex3',
  cancel: 'm_orvelItem_sharecancel_C1aF0',
  cancelDownload: 'm_orvelItem_downloadcancel_cWWDE',
}
