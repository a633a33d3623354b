import {reportError} from '@app/runtime/errors/reportError'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {groupLenses} from '../../core/devices'
import {records} from '../../core/records/fields'
import {GetDeviceInfoList} from '../../core/services/device'
import type {Device} from '../../core/types'

/** Route parameters that describe the cameras. */
interface Chosen extends Partial<Device> {
  deviceList?: unknown
}

/** Adds the number of places that each camera takes in a plan. */
const counted = (devices: Device[]) => devices.map(device => ({...device, multiView: device.channels?.length ?? 1}))

/** Returns the cameras that a goods screen was opened for: a list, a single one given by its IDs, or none. */
export function chosenDevices({deviceList, ...params}: Chosen): Device[] {
  if (Array.isArray(deviceList)) return counted(records(deviceList) as Device[])
  const {deviceId, channelId, productId, devPaasFlag, sdcardStatus} = params
  return deviceId ? counted([{deviceId, channelId, productId, devPaasFlag, sdcardStatus}]) : []
}

/** Adds the server's data if there is only one camera: its lenses, SD card and plan. */
async function completed(devices: Device[]): Promise<Device[]> {
  if (devices.length !== 1 || !devices[0]?.deviceId) return devices
  const {deviceList} = await GetDeviceInfoList({deviceList: devices})
  const known = counted(groupLenses(records(deviceList) as Device[], 'end'))
  return known.length ? known : devices
}

/**
 * Returns the cameras of a goods screen. `devices` is available immediately, and updated once `complete` has fetched
 * the server's data. `complete` sends only one request, unless that fails: then the next call retries.
 */
export function useSelectedDevices(params: Chosen): {devices: Device[]; complete(): Promise<Device[]>} {
  const [given] = useState(() => chosenDevices(params))
  const [devices, setDevices] = useState(given)
  const asked = useRef<Promise<Device[]>>(undefined)

  async function ask() {
    try {
      const known = await completed(given)
      setDevices(known)
      return known
    } catch (failure) {
      reportError(failure)
      asked.current = undefined
      return given
    }
  }
  function complete() {
    const answer = asked.current ?? ask()
    asked.current = answer
    return answer
  }
  const start = useEffectEvent(() => void complete())
  useEffect(() => start(), [])
  return {devices, complete}
}
