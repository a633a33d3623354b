import type {Subject} from './types'

/** A channel or an access point goes before the device that it belongs to. */
export const subjectName = ({channelName, apName, deviceName}: Subject): string =>
  channelName || apName || deviceName || ''

/** With the model, as in "Garden（KIT-100）". */
export const nameWithModel = (device: Subject): string =>
  subjectName(device) + (device.deviceModel ? `（${device.deviceModel}）` : '')
