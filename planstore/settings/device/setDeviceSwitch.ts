import {pickDeviceRef} from '../../core/pickDeviceRef'
import {DeviceStrategySwitchSet} from '../../core/services/device'
import type {DeviceRef} from '../../core/types'

/** Names of each switch in requests. */
const services = {
  storage: {rightType: 'storageStrategy', rightName: 'storageSwitch'},
  // Despite its name, this type is for all detection switches, not only for humans.
  human: {rightType: 'humanAlarmStrategy', rightName: 'human'},
  pet: {rightType: 'humanAlarmStrategy', rightName: 'pet'},
  vehicle: {rightType: 'humanAlarmStrategy', rightName: 'vehicle'},
  parcel: {rightType: 'humanAlarmStrategy', rightName: 'parcel'},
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
