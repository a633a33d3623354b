import {reportError} from '@app/runtime/errors/reportError'
import {planChanged} from '../../common/afterChange/planChanged'
import {explainRefusal} from '../../common/pay/refusals/explainRefusal'
import {caches} from '../../core/caches'
import type {Container} from '../../core/containers'
import {readOffers} from '../../core/goods/readOffers'
import type {Goods} from '../../core/goods/types'
import {GetPromoteGoods, getFreeStrategyList, ObtainFreeStrategy} from '../../core/services/device'
import {getDisplayResultNew} from '../../core/services/resources'
import type {DeviceRef, Id} from '../../core/types'
import {type DisplayItems, displayItems, displayProtocols} from './displayItems'

/** What the server has for free, for the page that the user looks at; it stands there at once the next time. */
export async function askFreePlans(device: DeviceRef, enterFrom: string): Promise<unknown> {
  const answer = await getFreeStrategyList({
    ...device,
    recommendData: {enter_from: enterFrom, humanActivity: '1'},
    enterFrom,
    humanActivity: '1',
  })
  caches.deviceFreeInfoStore.write(device, {data: answer})
  return answer
}

export const PROMOTE_SCENE = 'FREE_SCENE_WITH_DIF_FACE'

/** The offers of a promotion; nothing when nobody can tell. */
export async function askPromotions(device: DeviceRef): Promise<Goods[] | undefined> {
  try {
    const query = {...device, goodsType: 'vipStrategy', promoteScene: PROMOTE_SCENE, rightsFlag: true} as const
    return readOffers((await GetPromoteGoods(query))?.goodItems)
  } catch (failure) {
    reportError(failure)
    return undefined
  }
}

export async function askDisplayItems(
  device: DeviceRef,
  enterFrom: string,
  rightInstIds: string[],
): Promise<DisplayItems> {
  const display = await getDisplayResultNew({
    ...device,
    humanActivity: '1',
    enterFrom,
    replaceThingObject: {rightInstIds},
    displayProtocolList: displayProtocols,
  })
  caches.deviceFreeInfoStore.write(device, {display})
  return displayItems(display)
}

interface Claim {
  device: DeviceRef & {devPaasFlag?: boolean | undefined}
  enterFrom: string
  lastPage?: string | undefined
  /** What the plan gives, by type. */
  rights: string[]
}

/** Claims the free plan, and answers with its id. The user is told of a refusal; only the claim itself can fail. */
export async function claimFreePlan({device, enterFrom, lastPage, rights}: Claim, container: Container) {
  const {deviceId, channelId, productId} = device
  let strategyId: Id | undefined
  try {
    const plan = await ObtainFreeStrategy({
      deviceId,
      channelId,
      productId,
      enterFrom: lastPage || enterFrom,
      humanActivity: '1',
      recommendData: {humanActivity: '1', enterFrom},
    })
    strategyId = plan?.id
  } catch (error) {
    void explainRefusal({failure: error}, container)
    throw error
  }
  planChanged({devices: [{...device}], rights, enterFrom, freeOffers: true, language: true})
  return strategyId
}
