import {RefusalCode} from '@app/payment/core/orderRefusal'
import {getThrownFields} from '@app/runtime/errors/getThrownFields'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {parseFlag} from '@app/runtime/parse/fields'
import {isSameId} from '@app/runtime/parse/isSameId'
import {toast} from '@app/ui/toast'
import {showRefusalNotice} from '../../common/pay/refusals/showRefusalNotice'
import {fetchCameraPlans} from '../../common/planChange/fetchCameraPlans'
import {handlePlanChange} from '../../common/planChange/handlePlanChange'
import {isOutcomeUnknown} from '../../common/planChange/isOutcomeUnknown'
import type {Container} from '../../core/containers'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import {ObtainFreeStrategy} from '../../core/services/device'
import {fetchPlanDetail} from '../../core/services/plans'
import type {DeviceRef, Id} from '../../core/types'

interface Claim {
  device: DeviceRef & {devPaasFlag?: boolean | undefined}
  enterFrom: string
  lastPage?: string | undefined
}

export type ClaimedPlan = {id: Id | undefined} | 'alreadyClaimed'

/**
 * Claims the free plan and returns its ID. Returns `'alreadyClaimed'` if the camera has already had its free plan. Any
 * other failure is shown to the user and rethrown.
 */
export async function claimFreePlan(claim: Claim, container: Container): Promise<ClaimedPlan> {
  try {
    const id = await sendClaim(claim)
    void handleClaimedPlan(claim, id)
    return {id}
  } catch (failure) {
    // The camera has already had its free plan, perhaps from a claim whose response was lost.
    if (getThrownFields<{code: unknown}>(failure).code === RefusalCode.TrialRunning) {
      void handleClaimedPlan(claim)
      return 'alreadyClaimed'
    }
    if (isOutcomeUnknown(failure)) toast.info(t('service.abormal.networkStatus'))
    else void showRefusalNotice({failure}, container)
    throw failure
  }
}

/** Sends the claim and returns the plan's ID. If the response is lost, looks for the plan on the camera. */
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
    if (!isOutcomeUnknown(failure)) throw failure
    const cameraPlans = await fetchCameraPlans(device)
    const freePlan = cameraPlans.find(({freeFlag}) => freeFlag)
    if (!freePlan) throw failure
    return freePlan.id
  }
}

/**
 * Triggers the updates that follow a claim, such as turning on the plan's AI features. Reads the benefits from the plan
 * itself, because the list of all benefits may not be loaded yet.
 */
async function handleClaimedPlan({device, enterFrom}: Claim, planId?: Id) {
  const detail = planId ? await fetchPlanDetail(planId).catch(reportError) : undefined
  const boundCamera = detail?.deviceList.find(({deviceId}) => isSameId(deviceId, device.deviceId))
  const devPaasFlag = device.devPaasFlag ?? parseFlag(boundCamera?.devPaasFlag)
  handlePlanChange({
    devices: [{...device, devPaasFlag}],
    rights: detail?.strategyInfo.rightList ?? [],
    enterFrom,
    refreshesFreeOffers: true,
    updatesAlertLanguage: true,
  })
}
