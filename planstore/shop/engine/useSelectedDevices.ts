import {reportError} from '@app/runtime/errors/reportError'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {groupLenses} from '../../core/devices'
import {records} from '../../core/records/fields'
import {GetDeviceInfoList} from '../../core/services/device'
import type {Device} from '../../core/types'

/** What a route says of its cameras. */
interface Chosen extends Partial<Device> {
  deviceList?: unknown
}

/** With the places that each camera takes in a plan. */
const counted = (devices: Device[]) => devices.map(device => ({...device, multiView: device.channels?.length ?? 1}))

/** The cameras that a goods page is opened for: a list, one by its ids, or none. */
export function chosenDevices({deviceList, ...params}: Chosen): Device[] {
  if (Array.isArray(deviceList)) return counted(records(deviceList) as Device[])
  const {deviceId, channelId, productId, devPaasFlag, sdcardStatus} = params
  return deviceId ? counted([{deviceId, channelId, productId, devPaasFlag, sdcardStatus}]) : []
}

/** Of a single camera the server also tells its lenses, its memory card and its plan. */
async function completed(devices: Device[]): Promise<Device[]> {
  if (devices.length !== 1 || !devices[0]?.deviceId) return devices
  const {deviceList} = await GetDeviceInfoList({deviceList: devices})
  const known = counted(groupLenses(records(deviceList) as Device[], 'end'))
  return known.length ? known : devices
}

/**
 * `devices` is known at once; `complete` gives all that the server knows of them, which `devices` then shows too. It asks
 * once; what got lost is asked for at the next call.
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
