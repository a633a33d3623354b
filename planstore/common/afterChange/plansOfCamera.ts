import {readDeviceStatus} from '../../core/records/readDeviceStatus'
import type {StrategyInfo} from '../../core/records/types'
import {fetchDevicesStrategy} from '../../core/services/device'
import type {DeviceRef} from '../../core/types'

/** A camera's plans by now. After a request without an answer they tell whether it arrived. */
export async function plansOfCamera({deviceId, channelId, productId}: Partial<DeviceRef>): Promise<StrategyInfo[]> {
  const answer = await fetchDevicesStrategy({deviceId, channelId, productId, humanActivity: '0'}, {quiet: true})
  return readDeviceStatus(answer).strategyList
}

/** Nobody knows whether it arrived: the server's own refusals are plain records. */
export const isUnanswered = (failure: unknown): boolean => failure instanceof Error
