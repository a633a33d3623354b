import {useLoad} from '@app/runtime/screen/useLoad'
import {session} from '@app/runtime/session'
import {deviceKey} from '../../core/cameraKeys'
import {fetchCheapestOffersForCamera} from '../../core/fetchCheapestOffers'
import {isSharedDevice} from '../../core/records/isSharedDevice'
import type {DeviceStrategyStatus} from '../../core/records/types'
import {fetchStatusWithInsight} from '../../core/services/device'
import type {DeviceRef} from '../../core/types'

/** Whether no plan can be bought for a camera, because it has unlimited mobile data or a friend's renewing plan. */
const isPurchaseBlocked = ({unlimitedFlowFlag, deviceInfo, strategyList: [plan]}: DeviceStrategyStatus) =>
  unlimitedFlowFlag || (Boolean(plan?.renewFlag) && isSharedDevice(deviceInfo, session.userId))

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
  const [plan] = status?.strategyList ?? []
  return {
    /** Whether to offer a plan. False until the camera's status is known, and if its plan renews. */
    canBuy: Boolean(status) && !plan?.renewFlag,
    hasMobileData: status?.fourBall ?? false,
    unlimitedFlow: status?.unlimitedFlowFlag ?? false,
    /** Whether to hide promotions, because no plan can be bought for the camera. */
    withoutBanner: Boolean(status && isPurchaseBlocked(status)),
    devPaasFlag: status?.deviceInfo.devPaasFlag ?? false,
    cheapest: offers?.[0],
  }
}
