import type {Family} from '../core/appModel'
import type {RemotePicture} from '../core/pictureNames'
import type {DeviceRecord, SceneInfo} from '../core/types'

/** The fixed shortcuts, by the names that the host knows. */
export const ShortcutTypes = {disturb: 'disturb', palyAll: 'palyAll', openDevice: 'openDevice'} as const
export type ShortcutType = keyof typeof ShortcutTypes

/** What the phone knows of a shortcut. `exist`: "1" when it has it. */
export interface ShortcutState {
  exist?: string | number
  /** What the user says to run it. */
  invocationPhrase?: string
}

/** A fixed shortcut as the host takes and returns it. */
export interface WidgetSiriShortcut extends ShortcutState {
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
  /** What the user may do with it. */
  rules?: string
  channelList?: {rules?: string}[]
}

interface Row {
  type: ShortcutType
  nameKey: string
  picture: RemotePicture
}

export const shortcutRows: readonly Row[] = [
  {
    type: 'disturb',
    nameKey: 'smart_scene_action_notification_off',
    picture: 'me_work_with_siri_icon_open_disturb_mode',
  },
  {type: 'palyAll', nameKey: 'widget_multiple_views_play', picture: 'me_work_with_siri_icon_play_all'},
  {type: 'openDevice', nameKey: 'me_siri_shortcuts_go_to_device', picture: 'me_work_with_siri_icon_open_the_device'},
]

interface Chosen {
  type: ShortcutType
  /** The row's title: it is also what the user will say. */
  name: string
  family: Family
}

export const familyShortcut = ({type, name, family}: Chosen): WidgetSiriShortcut => ({
  type,
  name,
  invocationPhrase: name,
  familyId: family.familyId,
  // The notifications' switch is put to 0.
  ext: {familyName: family.name, ...(type === 'disturb' && {enable: 0})},
})

export function deviceShortcut(chosen: Chosen, device: ShortcutDevice): WidgetSiriShortcut {
  const {deviceId, productId, groupControlFlg, name: deviceName, catalog} = device
  const ext = {
    familyName: chosen.family.name,
    deviceId: String(deviceId),
    productId,
    groupControlFlg,
    deviceName,
    catalog,
    ...(opensAsChannel(device) && {channelId: '0'}),
  }
  return {...familyShortcut(chosen), ext}
}

const recorders = ['NVR', 'DVR', 'HCVR', 'TS']

/** A camera opens as its only channel; a recorder as a whole, unless it shows all its channels as one view. */
function opensAsChannel({catalog = '', channelNum = 0, multiView}: ShortcutDevice): boolean {
  const hasChannels = recorders.includes(catalog.toUpperCase()) || channelNum > 1
  return channelNum > 0 && !(hasChannels && Number.parseInt(multiView || '0', 10) === 0)
}

/** A guest's device is no use to a shortcut: the right to it ends. */
export const isForShortcuts = ({rules, channelList}: ShortcutDevice): boolean =>
  ![rules, channelList?.[0]?.rules].some(text => text?.includes('tempAuth'))

export const sceneShortcut = ({name, smartType, id}: SceneInfo, familyId: string) => ({
  name,
  sceneType: smartType,
  sceneId: String(id),
  familyId,
  invocationPhrase: name,
})
