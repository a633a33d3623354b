import {t} from '@app/runtime/i18n/t'
import {text} from '@app/runtime/read/fields'
import type {Device} from '../../core/types'

/** What a lens is called: its own name, else by its kind, which follows from its place. */
export const lensName = ({channelName}: Pick<Device, 'channelId'> & {channelName?: unknown}, place: number): string =>
  text(channelName) || t(`device_setting_intelligent_protection_${place === 0 ? 'ptz' : 'fixed'}`)
