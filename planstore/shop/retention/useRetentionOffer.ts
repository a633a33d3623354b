import {session} from '@app/runtime/session'
import {useNavigation} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'
import {dispatch, readStore} from '../../core/appModel'
import {getAppStoreState} from '../../core/appStore/appStore'
import {parseOffers} from '../../core/goods/parseOffers'
import type {Goods} from '../../core/goods/types'
import {isSameGrade} from '../../core/grades/grades'
import {parsePersonalizedContent} from '../../core/personalization'
import {planChanges} from '../../core/planChanges'
import {getPromoteGoods, pickDeviceFields} from '../../core/services/goods'
import {getDisplayResultNew} from '../../core/services/resources'
import type {Device} from '../../core/types'
import {getWindowStart, OFFER_WINDOW_MS} from './getWindowStart'

export const RETENTION_SCENE = 'GOODS_RETAIN_POPUP_PROMOTE'
/** Users are divided into groups by the server. Only this one gets retention offers. */
const OFFERED_GROUP = 'release_group'

interface RetentionOfferOptions {
  /** Whether the shop has loaded. The retention offer is fetched only then. */
  isReady: boolean
  devices: Device[]
  enterFrom: string
  /** Whether the shop was opened for payment outside the App Store. */
  isWithoutAppStore: boolean
}

export interface RetentionOffer {
  goods: Goods
  /** When the offer expires, in milliseconds since the epoch. */
  expiresAt: number
  /** ID of the server's recommendation behind this offer, for analytics. */
  uid: unknown
}

async function fetchRetentionOffers({devices, enterFrom, isWithoutAppStore}: Omit<RetentionOfferOptions, 'isReady'>) {
  const {deviceId, channelId, productId} = devices[0] ?? {}
  const {appleFlag, supportApplePromotion, isNewAppleId} = getAppStoreState({isWithoutAppStore})
  const [display, promoted] = await Promise.all([
    getDisplayResultNew({
      displayProtocolList: ['vas_goods_retrieve_pop_vipStrategy'],
      enterFrom,
      deviceId,
      productId,
      channelId,
      humanActivity: 1,
    }),
    getPromoteGoods({
      promoteScene: RETENTION_SCENE,
      goodsType: 'vipStrategy',
      deviceList: devices.map(pickDeviceFields),
      appleFlag: appleFlag === 1,
      rightsFlag: true,
      supportApplePromotion,
      isNewAppleId,
    }),
  ])
  const [testGroup] = parsePersonalizedContent(display)
  const isUserInOfferedGroup = testGroup?.items[0]?.content === OFFERED_GROUP
  const offers = isUserInOfferedGroup ? parseOffers(promoted?.goodItems) : []
  return {offers, uid: testGroup?.indexId}
}

/** Manages the retention offer, which is shown to users who leave the shop without buying. */
export function useRetentionOffer({isReady, devices, enterFrom, isWithoutAppStore}: RetentionOfferOptions) {
  const navigation = useNavigation()
  const [fetched, setFetched] = useState<Awaited<ReturnType<typeof fetchRetentionOffers>>>()
  /** Stays defined after the popup has closed, because it shows the offer until it has slid out. */
  const [offer, setOffer] = useState<RetentionOffer>()
  /** "over" once the offer must not be shown again, for example because the user has declined it. */
  const [status, setStatus] = useState<'unused' | 'visible' | 'over'>('unused')

  const fetchOffers = useEffectEvent(() => {
    if (status === 'over') return
    // If this fails, there is just no retention offer.
    fetchRetentionOffers({devices, enterFrom, isWithoutAppStore}).then(setFetched, () => undefined)
  })
  useEffect(() => {
    if (isReady) fetchOffers()
  }, [isReady])

  useEffect(() => navigation.addListener('blur', () => setStatus('over')), [navigation])
  // A payment result in another container doesn't blur this screen, so close the offer when a plan changes, too.
  useEffect(() => planChanges.subscribe(() => setStatus('over')), [])

  /**
   * Shows the offer with the same grade and number of cameras as the plan that is selected in the shop, instead of
   * leaving it. Returns false if there is none to show.
   */
  function show(selected: Goods | undefined): boolean {
    const goods = fetched?.offers.find(
      ({grade, allowDeviceNumber}) =>
        isSameGrade(grade, selected?.grade) && allowDeviceNumber === selected?.allowDeviceNumber,
    )
    if (status === 'over' || !goods) return false

    const {goodsBackRecallModalVisibleTime: startTimesByUser} = readStore().vasGoodsDataCache
    const startedAt = getWindowStart(startTimesByUser?.[session.userId], Date.now())
    if (!startedAt) return false
    dispatch.vasGoodsDataCache.update({
      goodsBackRecallModalVisibleTime: {...startTimesByUser, [session.userId]: startedAt},
    })

    setOffer({goods, expiresAt: startedAt + OFFER_WINDOW_MS, uid: fetched?.uid})
    setStatus('visible')
    return true
  }

  return {offer, isVisible: status === 'visible', show, close: () => setStatus('over')}
}
