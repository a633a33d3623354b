import {usePlanTracking} from '../../core/track/usePlanTracking'
import type {DeviceRef} from '../../core/types'

/** Records what is tapped on a camera's page. */
export function useServiceClicks({deviceId, productId}: DeviceRef, isShare: boolean) {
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
