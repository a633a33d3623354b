import {marks} from '@app/runtime/i18n/marks'
import type {Subject} from './types'

/** A channel or an access point goes before the device that it belongs to. */
export const subjectName = ({channelName, apName, deviceName}: Subject): string =>
  channelName || apName || deviceName || ''

/** With the model, as in "Garden (KIT-100)". */
export function nameWithModel(device: Subject): string {
  const {deviceModel} = device
  if (!deviceModel) return subjectName(device)
  return subjectName(device) + (marks().isWide ? `（${deviceModel}）` : ` (${deviceModel})`)
}
