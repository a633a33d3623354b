import type {StrategyInfo} from '../../core/records/types'
import {fetchDeviceStatus} from '../../core/services/device'
import type {DeviceRef} from '../../core/types'

/** Fetches a camera's current plans. They also show whether a request that got no response has taken effect. */
export async function fetchCameraPlans(camera: Partial<DeviceRef>): Promise<StrategyInfo[]> {
  const {strategyList} = await fetchDeviceStatus(camera, undefined, {quiet: true})
  return strategyList
}
