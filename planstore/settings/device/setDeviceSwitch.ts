import {DeviceStrategySwitchSet} from '../../core/services/device'
import type {DeviceRef} from '../../core/types'
import type {AiObject} from './readSwitches'

/** The server files every AI object under the first one's name. */
const aiObject = <N extends AiObject>(rightName: N) => ({rightType: 'humanAlarmStrategy', rightName})

const services = {
  storage: {rightType: 'storageStrategy', rightName: 'storageSwitch'},
  human: aiObject('human'),
  pet: aiObject('pet'),
  vehicle: aiObject('vehicle'),
  parcel: aiObject('parcel'),
  aiInsight: {rightType: 'aiInsight', rightName: 'aiInsightSwitch'},
  messageFilter: {rightType: 'messagePushFilter', rightName: 'messagePushFilter'},
  shapeDetection: {rightType: 'shapeDetection', rightName: 'shapeDetection'},
} as const
export type SwitchName = keyof typeof services

/** Turns one service of a camera on or off. The promise rejects when the server did not; the user is told of no lost answer. */
export const setDeviceSwitch = (
  {deviceId, channelId, productId}: Partial<DeviceRef>,
  name: SwitchName,
  on: boolean,
): Promise<unknown> =>
  DeviceStrategySwitchSet({deviceId, channelId, productId, ...services[name], status: on ? 'on' : 'off'}, {quiet: true})
