import {usePlanTracking} from '../../core/track/usePlanTracking'
import type {DeviceRef} from '../../core/types'

/** Returns a function that reports a tap on one of the camera's inspection switches to analytics. */
export function useInspectionClickTracking({deviceId, productId}: DeviceRef): (v_element_id: string) => void {
  const {sendScreenClick} = usePlanTracking()
  return v_element_id =>
    sendScreenClick({
      v_element_id,
      v_screen_name: 'inspectionStrategy',
      device_code: deviceId,
      v_product_id: productId,
    })
}
