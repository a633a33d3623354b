import {t} from '@app/runtime/i18n/t'
import type {Device} from '../../core/types'

/**
 * Returns the name of a lens. Unnamed lenses are labeled by type: the first is the pan-tilt lens, the others are fixed.
 */
export const lensName = ({channelName}: Pick<Device, 'channelName'>, index: number): string =>
  channelName || t(`device_setting_intelligent_protection_${index === 0 ? 'ptz' : 'fixed'}`)
