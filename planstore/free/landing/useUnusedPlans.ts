import {useLoad} from '@app/runtime/screen/useLoad'
import {useContainer} from '../../core/containers'
import {buildCameraQuery, createCameraPlansFetcher} from '../../core/lists/createCameraPlansFetcher'
import {usePagedList} from '../../core/lists/usePagedList'
import {fetchDeviceStatus} from '../../core/services/device'
import {getDeviceInfoFromUnused} from '../../core/services/plans'
import type {useLoadReport} from '../../core/track/useLoadReport'
import type {DeviceRef} from '../../core/types'

/** Loads the user's plans that have room for a camera, and what the screen needs to know about that camera. */
export function useUnusedPlans(device: DeviceRef, report: ReturnType<typeof useLoadReport>) {
  const {launch} = useContainer()
  const plans = usePagedList({read: createCameraPlansFetcher(device)})
  const lensInfo = useLoad({
    key: device.deviceId,
    async load() {
      const query = await buildCameraQuery(device)
      const {deviceInfo} = await getDeviceInfoFromUnused(query)
      return deviceInfo ?? {}
    },
    // Analytics measures how long the screen loads by this request, not by the list of plans.
    onLoaded: () => report.loadEnded(true),
    onFailed: () => report.loadEnded(false),
  })
  const cameraStatus = useLoad({
    key: device.deviceId,
    load: async () =>
      device.channelId && device.productId ? fetchDeviceStatus(device, launch.enter_from, {quiet: true}) : undefined,
  })

  function retryCameraStatus() {
    if (cameraStatus.status === 'failed') void cameraStatus.refetch()
  }
  /** Reloads the list. Also retries failed requests about the camera, as it may be one that can't have a plan. */
  function reload() {
    if (lensInfo.status === 'failed') void lensInfo.refetch()
    retryCameraStatus()
    return plans.reload()
  }

  return {
    plans,
    reload,
    lensCount: lensInfo.data?.multiView,
    /** Undefined if it isn't known yet, or if no camera is given. */
    cameraStatus: cameraStatus.data,
    /** Fetches the camera's status again if that has failed. */
    retryCameraStatus,
  }
}
