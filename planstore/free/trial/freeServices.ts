import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {flag} from '@app/runtime/read/fields'
import {sameId} from '@app/runtime/read/sameId'
import {toast} from '@app/ui/toast'
import {planChanged} from '../../common/afterChange/planChanged'
import {isUnanswered, plansOfCamera} from '../../common/afterChange/plansOfCamera'
import {explainRefusal} from '../../common/pay/refusals/explainRefusal'
import {caches} from '../../core/caches'
import type {Container} from '../../core/containers'
import {readOffers} from '../../core/goods/readOffers'
import type {Goods} from '../../core/goods/types'
import {readPlanDetail} from '../../core/records/readPlanDetail'
import {GetPromoteGoods, getFreeStrategyList, ObtainFreeStrategy} from '../../core/services/device'
import {getStrategyDeviceList} from '../../core/services/plans'
import {getDisplayResultNew} from '../../core/services/resources'
import type {DeviceRef, Id} from '../../core/types'
import {type DisplayItems, displayItems, displayProtocols} from './displayItems'

/** Fetches the free offers for the screen that the user has opened, and caches them for the next visit. */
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

/** Fetches the promotional offers for a camera. Returns undefined if the request fails. */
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
}

/** Error code for a camera that has already had its free plan, perhaps from a claim whose response was lost. */
const CLAIMED_BEFORE = 13503

/**
 * Starts the follow-up steps of a claim. Takes the benefits from the plan itself, because the country's list of
 * benefits may not be loaded yet.
 */
async function planBegan({device, enterFrom}: Claim, id?: Id) {
  const {strategyInfo, deviceList} = readPlanDetail(id && (await getStrategyDeviceList({id}).catch(reportError)))
  const bound = deviceList.find(({deviceId}) => sameId(deviceId, device.deviceId))
  const devices = [{...device, devPaasFlag: device.devPaasFlag ?? flag(bound?.devPaasFlag)}]
  planChanged({devices, rights: strategyInfo.rightList, enterFrom, freeOffers: true, language: true})
}

/** Claims the free plan and returns its ID. If the response is lost, looks for the plan on the camera. */
async function claimedPlan({device, enterFrom, lastPage}: Claim): Promise<Id | undefined> {
  const {deviceId, channelId, productId} = device
  try {
    const plan = await ObtainFreeStrategy(
      {
        deviceId,
        channelId,
        productId,
        enterFrom: lastPage || enterFrom,
        humanActivity: '1',
        recommendData: {humanActivity: '1', enterFrom},
      },
      {quiet: true},
    )
    return plan?.id
  } catch (failure) {
    const plan = isUnanswered(failure) && (await plansOfCamera(device)).find(({freeFlag}) => freeFlag)
    if (!plan) throw failure
    return plan.id
  }
}

/**
 * Claims the free plan. Returns its ID, or 'before' if the camera has already had one. Any other failure is shown to
 * the user and rethrown.
 */
export async function claimFreePlan(claim: Claim, container: Container): Promise<{id: Id | undefined} | 'before'> {
  try {
    const id = await claimedPlan(claim)
    void planBegan(claim, id)
    return {id}
  } catch (failure) {
    if (Object(failure).code === CLAIMED_BEFORE) {
      void planBegan(claim)
      return 'before'
    }
    if (isUnanswered(failure)) toast.info(t('service.abormal.networkStatus'))
    else void explainRefusal({failure}, container)
    throw failure
  }
}
