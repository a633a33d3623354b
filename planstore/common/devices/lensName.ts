import {t} from '@app/runtime/i18n/t'
import type {Device} from '../../core/types'

/**
 * Returns the name of a lens. Unnamed lenses are labeled by type: channel 0 is the pan-tilt lens, the others are fixed.
 */
export function lensName({channelName, channelId}: Pick<Device, 'channelName' | 'channelId'>): string {
  const type = Number(channelId) === 0 ? 'ptz' : 'fixed'
  return channelName || t(`device_setting_intelligent_protection_${type}`)
}
