import {usePlanTracking} from '../../core/track/usePlanTracking'
import type {DeviceRef} from '../../core/types'

/** Returns a function that sends the analytics event for a tap on a camera's service screen. */
export function useServiceClickTracking({deviceId, productId}: DeviceRef, isShare: boolean) {
  const {sendScreenClick} = usePlanTracking()
  return (v_element_id: string, more: object = {}) =>
    sendScreenClick({
      v_screen_name: 'vDeviceServiceManagement',
      v_element_id,
      v_is_shared_device: isShare,
      device_code: deviceId,
      v_product_id: productId,
      ...more,
    })
}
