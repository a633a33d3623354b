import {boundCameraKey} from '../cameraKeys'
import {parseCameras} from '../records/parseCamera'
import type {Device} from '../types'

/** Cameras that a plan can be bound to. */
interface BindableCameras {
  /** Cameras without a plan that renews. */
  others: Device[]
  /** Cameras whose plan renews. */
  renewing: Device[]
}

/** Parses the lists of a response. Throws an error if it has none. */
export function parseBindableCameras(response: {deviceList?: unknown; renewDeviceList?: unknown}): BindableCameras {
  const {deviceList, renewDeviceList} = response
  if (!Array.isArray(deviceList) && !Array.isArray(renewDeviceList)) throw new Error('The response has no camera list')
  const parse = (list: unknown, renewFlag: boolean) =>
    parseCameras(list).map(device => ({...device, renewFlag, key: boundCameraKey(device)}))
  return {others: parse(deviceList, false), renewing: parse(renewDeviceList, true)}
}

/** Returns first the cameras without a plan, then those with one, last those whose plan renews. */
export const sortBindableCameras = ({others, renewing}: BindableCameras): Device[] => [
  ...others.filter(({strategyFlag}) => !strategyFlag),
  ...others.filter(({strategyFlag}) => strategyFlag),
  ...renewing,
]
