import {isSameId} from '@app/runtime/parse/isSameId'
import {useNavigation} from '@react-navigation/native'
import {useState} from 'react'
import {useContainer} from '../../core/containers'
import {hasRoom} from '../../core/devices'
import {withLoading} from '../../core/loading'
import {useNavigate} from '../../core/navigation'
import {planChanges} from '../../core/planChanges'
import {toDeviceRef} from '../../core/records/toDeviceRef'
import {getStrategyIdByOrder} from '../../core/services/orders'
import {fetchHasUnusedStrategy} from '../../core/services/plans'
import {useClickTracking} from '../../core/track/useClickTracking'
import type {Device} from '../../core/types'
import {useScreenParams} from '../../core/useScreenParams'
import {cancelRenewal} from './cancelRenewal'
import {getCameraTarget, getModifyTarget, getOriginCamera, getShopTarget} from './detailTargets'
import type {ChangeDetail, PlanDetail} from './usePlanDetail'

export type PlanHandlers = ReturnType<typeof usePlanHandlers>

/** Returns what the buttons and rows of a plan's screen do. */
export function usePlanHandlers(detail: PlanDetail, changeDetail: ChangeDetail) {
  const params = useScreenParams<'vipStrategyStrategyDetail'>()
  const {deviceId, channelId, productId, isShare} = params
  const device = {deviceId, channelId, productId}
  const {plan} = detail
  const {strategyId} = plan
  const originCamera = getOriginCamera(plan, params)
  const {dialogs} = useContainer()
  const trackClick = useClickTracking({screen: 'vPackageDetails', camera: device, isShare})
  const go = useNavigate()
  const navigation = useNavigation()
  const [isConfirmingCancellation, setConfirmingCancellation] = useState(false)

  const openShop = () => go(getShopTarget(originCamera))

  /** Opens the shop, but first offers the user's other plans with room for a camera. */
  async function buy() {
    const {strategyList} = await withLoading(fetchHasUnusedStrategy({grade: ''}))
    // Don't show the dialog above another screen if the user has left.
    if (!navigation.isFocused()) return
    const hasOtherPlanWithRoom = strategyList.some(other => !isSameId(other.id, strategyId) && hasRoom(other))
    if (!hasOtherPlanWithRoom) {
      openShop()
      return
    }
    const unusedPlansParams = {...device, devPaasFlag: originCamera.devPaasFlag}
    dialogs.preCheck?.openUnusedCheckModal({
      confirmId: 'vipStrategyServiceDetail_havepackge_enable_7a7ca9',
      cancelId: 'vipStrategyServiceDetail_havepackge_skipbuy_513a96',
      onConfirm: () => go({route: 'vipStrategyUnUsed', params: unusedPlansParams, how: 'push'}),
      onCancel: openShop,
    })
  }

  return {
    openRenewInfo: () =>
      go({route: 'vipStrategyRenewInfo', params: {...device, isShare: originCamera.isShare, strategyId}}),
    openCamera(camera: Device) {
      const {deviceId: deviceIdBelow} = toDeviceRef(navigation.getState()?.routes.at(-2)?.params)
      const target = getCameraTarget(camera, originCamera, deviceIdBelow)
      if (target) go(target)
    },
    selectCameras() {
      trackClick('vPackageDetails_ManageDevice')
      go({route: 'vipStrategySelectDevice', params: {...device, strategyId}})
    },
    modify() {
      trackClick('vPackageDetails_Modifyplan')
      go(getModifyTarget(detail, originCamera))
    },
    buy: () => void buy(),
    /** Whether the user is being asked to confirm the cancellation of the renewal. */
    isConfirmingCancellation,
    askToCancel() {
      trackClick('vPackageDetails_cancelAutorenew')
      setConfirmingCancellation(true)
    },
    keepRenewal: () => setConfirmingCancellation(false),
    confirmCancellation() {
      setConfirmingCancellation(false)
      void cancelRenewal(plan, changeDetail)
    },
    /** Opens the plan that the subscription belongs to after a change in the App Store. */
    async openChangedPlan(orderNo: string) {
      const {strategyId: changedPlanId} = await getStrategyIdByOrder({orderNo})
      if (!changedPlanId) return
      planChanges.record(changedPlanId)
      go({route: 'vipStrategyStrategyDetail', params: {...params, strategyId: changedPlanId}, how: 'replace'})
    },
  }
}
