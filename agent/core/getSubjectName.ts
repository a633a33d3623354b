import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import type {Subject} from './types'

/** Returns the name to display. The name of a channel or access point takes precedence over that of its device. */
export const getSubjectName = ({channelName, apName, deviceName}: Subject): string =>
  channelName || apName || deviceName || ''

/** Returns the device's name with its model, such as "Garden (KIT-100)". */
export function formatNameWithModel(device: Subject): string {
  const {deviceModel} = device
  if (!deviceModel) return getSubjectName(device)
  return getSubjectName(device) + (getPunctuation().isWide ? `（${deviceModel}）` : ` (${deviceModel})`)
}
