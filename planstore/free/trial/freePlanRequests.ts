/*
 * Asks the server for what a camera can be offered: its free plans, its promotions, and the texts
 * and images to show with them. Each function sends one request for the given device and parses
 * the answer. The free plans and the display content are also written to the same per-device
 * cache, while promotions are not cached.
 */
import {reportError} from '@app/runtime/errors/reportError'
import {caches} from '../../core/caches'
import {type FreePlans, parseFreePlans} from '../../core/goods/parseFreePlans'
import {parseOffers} from '../../core/goods/parseOffers'
import type {Goods} from '../../core/goods/types'
import {GetPromoteGoods, getFreeStrategyList} from '../../core/services/device'
import {getDisplayResultNew} from '../../core/services/resources'
import type {DeviceRef} from '../../core/types'
import {parseTrialContent, type TrialContent, trialDisplayProtocols} from './parseTrialContent'

/** Fetches a camera's free offers and caches them for the next visit. */
export async function fetchFreePlans(device: DeviceRef, enterFrom: string): Promise<FreePlans> {
  const answer = await getFreeStrategyList({
    ...device,
    recommendData: {enter_from: enterFrom, humanActivity: '1'},
    enterFrom,
    humanActivity: '1',
  })
  // Caches the raw answer, not the parsed plans, so a reader of the cache has to parse it again.
  caches.deviceFreeInfoStore.write(device, {data: answer})
  return parseFreePlans(answer)
}

/**
 * Orders for promotions send this same scene, so the request and the order have to share the
 * constant.
 */
export const PROMOTE_SCENE = 'FREE_SCENE_WITH_DIF_FACE'

/** Fetches the promotional offers for a camera. Returns undefined if the request fails. */
export async function fetchPromotions(device: DeviceRef): Promise<Goods[] | undefined> {
  try {
    const response = await GetPromoteGoods({
      ...device,
      goodsType: 'vipStrategy',
      promoteScene: PROMOTE_SCENE,
      rightsFlag: true,
    })
    // Parsing stays inside the try, so an error thrown here also ends in undefined.
    return parseOffers(response?.goodItems)
  } catch (failure) {
    reportError(failure)
    return undefined
  }
}

/**
 * Unlike `fetchPromotions`, rejects if the request fails, so the caller has to handle that.
 */
export async function fetchTrialContent(
  device: DeviceRef,
  enterFrom: string,
  rightInstIds: string[],
): Promise<TrialContent> {
  const display = await getDisplayResultNew({
    ...device,
    humanActivity: '1',
    enterFrom,
    replaceThingObject: {rightInstIds},
    displayProtocolList: trialDisplayProtocols,
  })
  caches.deviceFreeInfoStore.write(device, {display})
  return parseTrialContent(display)
}
