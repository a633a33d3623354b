import {reportError} from '@app/runtime/errors/reportError'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {useRef, useState} from 'react'
import {groupLenses} from '../../core/devices'
import {getUnparsedCameras} from '../../core/records/parseCamera'
import {GetDeviceInfoList} from '../../core/services/device'
import type {Device} from '../../core/types'

interface RouteDeviceParams extends Partial<Pick<Device, DeviceField>> {
  deviceList?: unknown
}
type DeviceField = 'deviceId' | 'channelId' | 'productId' | 'devPaasFlag' | 'sdcardStatus'

/** Returns the cameras that a goods screen was opened for: a list, a single one given by its IDs, or none. */
export function parseRouteDevices({deviceList, ...params}: RouteDeviceParams): Device[] {
  if (Array.isArray(deviceList)) return getUnparsedCameras(deviceList)
  const {deviceId, channelId, productId, devPaasFlag, sdcardStatus} = params
  return deviceId ? [{deviceId, channelId, productId, devPaasFlag, sdcardStatus}] : []
}

/** For a single camera, fetches its lenses, memory card status and plan. */
async function fetchDeviceDetails(devices: Device[]): Promise<Device[]> {
  if (devices.length !== 1 || !devices[0]?.deviceId) return devices
  const {deviceList} = await GetDeviceInfoList({deviceList: devices})
  const fetchedDevices = groupLenses(getUnparsedCameras(deviceList), 'multiLensLast')
  return fetchedDevices.length ? fetchedDevices : devices
}

/**
 * Returns the cameras of a goods screen. `devices` is available immediately, and updated once `fetchDetails` has
 * fetched the server's data. Calls of `fetchDetails` share one request, which is sent again only after a failure.
 */
export function useSelectedDevices(params: RouteDeviceParams): {devices: Device[]; fetchDetails(): Promise<Device[]>} {
  const [devices, setDevices] = useState(() => parseRouteDevices(params))
  const detailsRequest = useRef<Promise<Device[]>>(undefined)

  async function requestDetails() {
    try {
      const detailedDevices = await fetchDeviceDetails(devices)
      setDevices(detailedDevices)
      return detailedDevices
    } catch (failure) {
      reportError(failure)
      detailsRequest.current = undefined
      return devices
    }
  }
  function fetchDetails() {
    const request = detailsRequest.current ?? requestDetails()
    detailsRequest.current = request
    return request
  }
  useOnMount(() => void fetchDetails())
  return {devices, fetchDetails}
}
