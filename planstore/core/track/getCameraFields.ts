import type {DeviceRef} from '../types'

/** Returns the fields that name a camera in an analytics event. */
export const getCameraFields = (camera: Partial<DeviceRef> | undefined) => ({
  device_code: camera?.deviceId,
  v_product_id: camera?.productId,
})
