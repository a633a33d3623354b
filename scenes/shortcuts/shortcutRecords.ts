import type {RemoteImageName} from '../core/imageNames'
import type {DeviceRecord} from '../core/types'

/** Types of the predefined shortcuts, spelled as the host expects them. */
export type ShortcutType = 'disturb' | 'palyAll' | 'openDevice'

/** State of a shortcut in Siri. */
export type ShortcutState = {
  /** "1" if the shortcut has been added, "0" if it hasn't. Missing until the host has returned the state. */
  exist?: string | number
  /** Phrase that the user says to run the shortcut. */
  invocationPhrase?: string
}

/** Predefined shortcut in the format that the host accepts and returns. */
export type WidgetSiriShortcut = ShortcutState & {
  type: ShortcutType
  name: string
  familyId: string
  ext?: {familyName?: string; deviceName?: string; [field: string]: unknown}
}

export interface ShortcutDevice extends DeviceRecord {
  catalog?: string
  catalogIcon?: string
  ownerId?: string
  groupControlFlg?: string
  channelNum?: number
  multiView?: string
  /** The user's permissions for the device. */
  rules?: string
  channelList?: {rules?: string}[]
}

interface PredefinedShortcut {
  type: ShortcutType
  nameKey: string
  image: RemoteImageName
}

/** Predefined shortcuts, in display order. */
export const shortcutRows: readonly PredefinedShortcut[] = [
  {
    type: 'disturb',
    nameKey: 'smart_scene_action_notification_off',
    image: 'me_work_with_siri_icon_open_disturb_mode',
  },
  {type: 'palyAll', nameKey: 'widget_multiple_views_play', image: 'me_work_with_siri_icon_play_all'},
  {type: 'openDevice', nameKey: 'me_siri_shortcuts_go_to_device', image: 'me_work_with_siri_icon_open_the_device'},
]
