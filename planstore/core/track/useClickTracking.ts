import type {DeviceRef} from '../types'
import type {ScreenFields} from './createPlanTracking'
import {getCameraFields} from './getCameraFields'
import {usePlanTracking} from './usePlanTracking'

interface TrackedScreen {
  /** Name of the screen in analytics. */
  screen: string
  camera: Partial<DeviceRef> | undefined
  /** Whether the camera is shared with the user. Events omit it if it is undefined. */
  isShare?: boolean | undefined
}

/** Returns a function that reports taps on the elements of a camera's screen. */
export function useClickTracking({screen, camera, isShare}: TrackedScreen) {
  const {sendScreenClick} = usePlanTracking()
  return (elementId: string, fields: ScreenFields = {}): void =>
    sendScreenClick({
      v_screen_name: screen,
      v_element_id: elementId,
      v_is_shared_device: isShare,
      ...getCameraFields(camera),
      ...fields,
    })
}
