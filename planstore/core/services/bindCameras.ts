import {verifyOnLostResponse} from '@app/runtime/request/verifyOnLostResponse'
import {lensKey} from '../cameraKeys'
import {hasSeveralLenses} from '../devices'
import {pickDeviceRef} from '../pickDeviceRef'
import {method} from '../request'
import type {Device, DeviceRef, Id} from '../types'
import {requestStrategyDetail} from './plans'

const bindDevices = method<{strategyId: number; deviceList: DeviceRef[]}, unknown>('vas.protect.StrategyBindDevice')

/** Returns the IDs of a camera and whether it supports AI features, which binding it may turn on. */
export const pickBindingFields = (camera: Device) => ({
  ...pickDeviceRef(camera),
  devPaasFlag: camera.devPaasFlag,
})

interface Binding {
  strategyId: Id
  /** All cameras that the plan should have, not just the added ones. */
  deviceList: DeviceRef[]
}

/** Sets the cameras of a plan. If there is no response, fetches the plan to see whether the change was made. */
export function requestBindDevicesToStrategy({strategyId, deviceList}: Binding): Promise<unknown> {
  const request = bindDevices({strategyId: Number(strategyId), deviceList}, {quiet: true})
  return verifyOnLostResponse(request, async () => {
    const plan = await requestStrategyDetail({id: strategyId}, {quiet: true})
    return hasExactCameras(plan.bindedDevices, deviceList)
  })
}

/** Whether the lenses in a plan are those of the requested cameras, with none missing and no others. */
function hasExactCameras(lenses: readonly Device[], cameras: readonly DeviceRef[]): boolean {
  const isEachCameraBound = cameras.every(camera => lenses.some(lens => isPartOf(lens, camera)))
  const isEachLensRequested = lenses.every(lens => cameras.some(camera => isPartOf(lens, camera)))
  return isEachCameraBound && isEachLensRequested
}

/** Whether a lens in a plan belongs to a requested camera. */
function isPartOf(lens: Device, camera: DeviceRef): boolean {
  if (lensKey(lens) === lensKey(camera)) return true
  // For a camera with several lenses, channel "0" stands for all of them. For a recorder, it's only the first channel.
  const standsForAllLenses = camera.channelId === '0' && hasSeveralLenses(lens)
  return standsForAllLenses && lens.deviceId === camera.deviceId
}
