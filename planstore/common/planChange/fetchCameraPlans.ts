import type {StrategyInfo} from '../../core/records/types'
import {fetchDeviceStatus} from '../../core/services/device'
import type {DeviceRef} from '../../core/types'

/** Fetches a camera's current plans. They also show whether a request that got no response has taken effect. */
export const fetchCameraPlans = async (camera: Partial<DeviceRef>): Promise<StrategyInfo[]> =>
  (await fetchDeviceStatus(camera, undefined, {quiet: true})).strategyList

/**
 * Whether a failed request got no response and may have taken effect. If the server refuses, the error is a plain
 * object.
 */
export const isOutcomeUnknown = (failure: unknown): boolean => failure instanceof Error
