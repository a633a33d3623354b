import {pickDeviceRef} from '../../core/pickDeviceRef'
import {DeviceStrategySwitchSet} from '../../core/services/device'
import type {DeviceRef} from '../../core/types'
import type {DetectableObject} from './parseDeviceSwitches'

/** The server uses the type `humanAlarmStrategy` for all detection switches, not only for humans. */
const toDetectionRight = <N extends DetectableObject>(rightName: N) => ({rightType: 'humanAlarmStrategy', rightName})

const services = {
  storage: {rightType: 'storageStrategy', rightName: 'storageSwitch'},
  human: toDetectionRight('human'),
  pet: toDetectionRight('pet'),
  vehicle: toDetectionRight('vehicle'),
  parcel: toDetectionRight('parcel'),
  aiInsight: {rightType: 'aiInsight', rightName: 'aiInsightSwitch'},
  messageFilter: {rightType: 'messagePushFilter', rightName: 'messagePushFilter'},
  shapeDetection: {rightType: 'shapeDetection', rightName: 'shapeDetection'},
} as const
export type SwitchName = keyof typeof services

/**
 * Turns one service of a camera on or off. Rejects on failure without telling the user, since the change may have been
 * saved despite a lost response.
 */
export const setDeviceSwitch = (camera: Partial<DeviceRef>, name: SwitchName, on: boolean): Promise<unknown> =>
  DeviceStrategySwitchSet({...pickDeviceRef(camera), ...services[name], status: on ? 'on' : 'off'}, {quiet: true})
