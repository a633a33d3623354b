import {reportError} from '@app/runtime/errors/reportError'
import {useLeave} from '@app/runtime/plugin/useLeave'
import {useRoot} from '@app/runtime/plugin/useRoot'
import type {StackScreenProps} from '@react-navigation/stack'
import {useEffect, useEffectEvent, useState} from 'react'
import {useSharing} from '../common/sharing/useSharing'
import {useSeen} from '../common/useSeen'
import {useStay} from '../common/useStay'
import {readApp} from '../core/appModel'
import {gotoAppIndex} from '../core/bridge'
import type {Routes} from '../core/routes'
import {useFeedOpening} from './useFeedOpening'
import {useProduct} from './useProduct'
import {useProductFilm} from './useProductFilm'

/** Returns the state of a product page and the handlers of its buttons, undefined for unavailable buttons. */
export function useProductPage({navigation, route}: StackScreenProps<Routes, 'ItemScreen'>) {
  const leave = useLeave()
  const {isInFront} = useRoot()
  // Read once, as a container opened later puts its own product into the store.
  const [{goodsId, isHandedBack}] = useState(() => {
    const {goodsId, shouldSyncOnBack} = {...readApp(), ...route.params}
    return {goodsId: String(goodsId ?? ''), isHandedBack: shouldSyncOnBack === true}
  })
  const product = useProduct(goodsId)
  const {detail, likes} = product
  const videoUrl = detail?.videoUrl ?? ''
  const productId = detail?.id ?? detail?.productId ?? goodsId
  const sharing = useSharing(ids)
  const film = useProductFilm({productId, videoUrl, isHandedBack})
  const {player, keep} = film
  const {openFull, openRecommended} = useFeedOpening(navigation)

  const isSeen = useSeen()
  const open = useEffectEvent(product.open)
  useEffect(() => {
    if (isSeen) open()
  }, [isSeen])
  useStay('ItemScreen', () => ({
    totalDuration: player.duration,
    progressDuration: player.reached,
    totalPlayedDuration: player.watched,
    productId: goodsId,
    productName: detail?.videoMainTitle,
  }))

  return {
    product,
    film,
    /** Whether to keep the video loaded. If false, another page covers this one. */
    holdsFilm: isInFront || sharing.saving,
    back: () => void keep().then(leave),
    goHome: () => void keep().then(gotoAppIndex).catch(reportError),
    reload: goodsId ? product.open : undefined,
    openFull: () => detail && openFull({...detail, ...likes, productId}, player),
    openRecommended,
    like: videoUrl && likes.enjoySwitch === 1 ? product.like : undefined,
    share: likes.shareSwitch === 1 ? () => sharing.share({productId: goodsId, videoUrl}) : undefined,
    sheets: sharing.sheets,
  }
}

const ids = {
  copy: 'm_orvelItem_sharecopylink_4ePLn',
  download: 'm_orvelItem_sharedownload_h9ex3',
  cancel: 'm_orvelItem_sharecancel_C1aF0',
  cancelDownload: 'm_orvelItem_downloadcancel_cWWDE',
}
