import {countCameraSlots} from '../../core/devices'
import {useNavigate} from '../../core/navigation'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import {enabledSupportBuy, supportFree} from '../../core/settings/editionSwitches'
import type {Device} from '../../core/types'
import {getRowStatus} from './getRowStatus'
import {useOpenFreePlan} from './useOpenFreePlan'

/**
 * Returns a function that opens the right screen for a camera's plan status: the camera's service screen, the store or
 * its free plan.
 */
export function useOpenCameraPlan() {
  const go = useNavigate()
  const openFreePlan = useOpenFreePlan()
  return (device: Device) => {
    const {isShare = false, strategyStatus, unlimitedFlowFlag} = device
    const destination = unlimitedFlowFlag ? 'service' : getRowStatus(strategyStatus)?.destination
    if (!destination) return
    if (destination === 'free' && supportFree) {
      const camera = {...device, multiView: countCameraSlots([device])}
      void openFreePlan(camera, {isShare, last_page: 'myServiceDetail'})
    } else if (destination === 'buy' && enabledSupportBuy) {
      go({route: 'vipStrategyGoods', params: {deviceList: [device], isShare}})
    } else {
      // This is also where editions without free plans or without a store lead.
      go({route: 'vipStrategyServiceDetail', params: pickDeviceRef(device)})
    }
  }
}
