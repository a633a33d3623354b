import {useLoad} from '@app/runtime/screen/useLoad'
import {session} from '@app/runtime/session'
import {useApp} from '../../core/appModel'
import {deviceKey} from '../../core/cameraKeys'
import {fetchCheapestOffersForCamera} from '../../core/fetchCheapestOffers'
import {isSharedDevice} from '../../core/records/isSharedDevice'
import type {DeviceStrategyStatus} from '../../core/records/types'
import {fetchStatusWithInsight} from '../../core/services/device'
import {enabledSupportBuy} from '../../core/settings/editionSwitches'
import type {DeviceRef} from '../../core/types'

/** Loads a camera's plan status and cheapest offers. Without a camera, it loads nothing. */
export function usePurchaseOptions(device: DeviceRef | undefined, enterFrom: string) {
  const key = device ? deviceKey(device) : ''
  const {data: status} = useLoad({
    key,
    // The user may have bought a plan for the camera before returning.
    reloadOnFocus: true,
    load: async () => (device ? fetchStatusWithInsight(device, {enterFrom}) : undefined),
  })
  const {data: offers} = useLoad({key, load: async () => (device ? fetchCheapestOffersForCamera(device, 'level') : [])})
  const enabledPointCard = useApp(app => app.enabledPointCard)
  /** Whether the camera has no plan that renews. False until its status is known. */
  const needsPlan = status !== undefined && !hasRenewingPlan(status)
  return {
    /** Whether the camera's footer has a button for redeeming a card, or reserves its space. */
    showsCardButton: needsPlan && enabledPointCard !== false,
    /** Whether the camera's footer has a button for buying a plan. */
    showsBuyButton: needsPlan && enabledSupportBuy,
    /** Whether no plan can be bought for the camera, even if it needs one. False until its status is known. */
    isPurchaseBlocked: status !== undefined && isPurchaseBlocked(status),
    usesMobileData: status?.fourBall ?? false,
    hasUnlimitedData: status?.unlimitedFlowFlag ?? false,
    devPaasFlag: status?.deviceInfo.devPaasFlag ?? false,
    cheapest: offers?.[0],
  }
}

const hasRenewingPlan = ({strategyList}: DeviceStrategyStatus): boolean => strategyList[0]?.renewFlag ?? false

/** Whether no plan can be bought for a camera, because it has unlimited mobile data or a friend's renewing plan. */
function isPurchaseBlocked(status: DeviceStrategyStatus): boolean {
  const hasRenewingPlanOfFriend = hasRenewingPlan(status) && isSharedDevice(status.deviceInfo, session.userId)
  return status.unlimitedFlowFlag || hasRenewingPlanOfFriend
}
