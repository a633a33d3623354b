import {marks} from '@app/runtime/i18n/marks'
import type {Subject} from './types'

/** Returns the name to display. The name of a channel or access point takes precedence over that of its device. */
export const subjectName = ({channelName, apName, deviceName}: Subject): string =>
  channelName || apName || deviceName || ''

/** Returns the device's name with its model, such as "Garden (KIT-100)". */
export function nameWithModel(device: Subject): string {
  const {deviceModel} = device
  if (!deviceModel) return subjectName(device)
  return subjectName(device) + (marks().isWide ? `（${deviceModel}）` : ` (${deviceModel})`)
}
