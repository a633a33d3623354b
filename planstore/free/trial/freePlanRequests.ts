import {RefusalCode} from '@app/payment/core/orderRefusal'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {parseFlag} from '@app/runtime/parse/fields'
import {isSameId} from '@app/runtime/parse/isSameId'
import {toast} from '@app/ui/toast'
import {showRefusalNotice} from '../../common/pay/refusals/showRefusalNotice'
import {fetchCameraPlans} from '../../common/planChange/fetchCameraPlans'
import {handlePlanChange} from '../../common/planChange/handlePlanChange'
import {isOutcomeUnknown} from '../../common/planChange/isOutcomeUnknown'
import {caches} from '../../core/caches'
import type {Container} from '../../core/containers'
import {type FreePlans, parseFreePlans} from '../../core/goods/parseFreePlans'
import {parseOffers} from '../../core/goods/parseOffers'
import type {Goods} from '../../core/goods/types'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import {GetPromoteGoods, getFreeStrategyList, ObtainFreeStrategy} from '../../core/services/device'
import {fetchPlanDetail} from '../../core/services/plans'
import {getDisplayResultNew} from '../../core/services/resources'
import type {DeviceRef, Id} from '../../core/types'
import {parseTrialContent, type TrialContent, trialDisplayProtocols} from './parseTrialContent'

/** Fetches a camera's free offers and caches them for the next visit. */
export async function fetchFreePlans(device: DeviceRef, enterFrom: string): Promise<FreePlans> {
  const answer = await getFreeStrategyList({
    ...device,
    recommendData: {enter_from: enterFrom, humanActivity: '1'},
    enterFrom,
    humanActivity: '1',
  })
  caches.deviceFreeInfoStore.write(device, {data: answer})
  return parseFreePlans(answer)
}

export const PROMOTE_SCENE = 'FREE_SCENE_WITH_DIF_FACE'

/** Fetches the promotional offers for a camera. Returns undefined if the request fails. */
export async function fetchPromotions(device: DeviceRef): Promise<Goods[] | undefined> {
  try {
    const query = {...device, goodsType: 'vipStrategy', promoteScene: PROMOTE_SCENE, rightsFlag: true} as const
    return parseOffers((await GetPromoteGoods(query))?.goodItems)
  } catch (failure) {
    reportError(failure)
    return undefined
  }
}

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

interface Claim {
  device: DeviceRef & {devPaasFlag?: boolean | undefined}
  enterFrom: string
  lastPage?: string | undefined
}

/**
 * Triggers the updates that follow a claim, such as turning on the plan's AI features. Reads the benefits from the plan
 * itself, because the list of all benefits may not be loaded yet.
 */
async function handleClaimedPlan({device, enterFrom}: Claim, id?: Id) {
  const detail = id ? await fetchPlanDetail(id).catch(reportError) : undefined
  const bound = detail?.deviceList.find(({deviceId}) => isSameId(deviceId, device.deviceId))
  const devices = [{...device, devPaasFlag: device.devPaasFlag ?? parseFlag(bound?.devPaasFlag)}]
  handlePlanChange({
    devices,
    rights: detail?.strategyInfo.rightList ?? [],
    enterFrom,
    refreshesFreeOffers: true,
    updatesAlertLanguage: true,
  })
}

/** Claims the free plan and returns its ID. If the response is lost, looks for the plan on the camera. */
async function sendClaim({device, enterFrom, lastPage}: Claim): Promise<Id | undefined> {
  try {
    const plan = await ObtainFreeStrategy(
      {
        ...pickDeviceRef(device),
        enterFrom: lastPage || enterFrom,
        humanActivity: '1',
        recommendData: {humanActivity: '1', enterFrom},
      },
      {quiet: true},
    )
    return plan?.id
  } catch (failure) {
    const plan = isOutcomeUnknown(failure) && (await fetchCameraPlans(device)).find(({freeFlag}) => freeFlag)
    if (!plan) throw failure
    return plan.id
  }
}

/**
 * Claims the free plan and returns its ID. Returns `'alreadyClaimed'` if the camera has already had its free plan. Any
 * other failure is shown to the user and rethrown.
 */
export async function claimFreePlan(
  claim: Claim,
  container: Container,
): Promise<{id: Id | undefined} | 'alreadyClaimed'> {
  try {
    const id = await sendClaim(claim)
    void handleClaimedPlan(claim, id)
    return {id}
  } catch (failure) {
    // The camera has already had its free plan, perhaps from a claim whose response was lost.
    if (Object(failure).code === RefusalCode.TrialRunning) {
      void handleClaimedPlan(claim)
      return 'alreadyClaimed'
    }
    if (isOutcomeUnknown(failure)) toast.info(t('service.abormal.networkStatus'))
    else void showRefusalNotice({failure}, container)
    throw failure
  }
}
