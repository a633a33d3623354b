import type {Family} from '../core/appModel'
import type {RemoteImageName} from '../core/imageNames'
import type {DeviceRecord, SceneInfo} from '../core/types'

/** Types of the predefined shortcuts, spelled as the host expects them. */
export const ShortcutTypes = {disturb: 'disturb', palyAll: 'palyAll', openDevice: 'openDevice'} as const
export type ShortcutType = keyof typeof ShortcutTypes

/** State of a shortcut in Siri. `exist` is "1" if the shortcut has been added. */
export type ShortcutState = {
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

interface Row {
  type: ShortcutType
  nameKey: string
  image: RemoteImageName
}

export const shortcutRows: readonly Row[] = [
  {
    type: 'disturb',
    nameKey: 'smart_scene_action_notification_off',
    image: 'me_work_with_siri_icon_open_disturb_mode',
  },
  {type: 'palyAll', nameKey: 'widget_multiple_views_play', image: 'me_work_with_siri_icon_play_all'},
  {type: 'openDevice', nameKey: 'me_siri_shortcuts_go_to_device', image: 'me_work_with_siri_icon_open_the_device'},
]

interface ShortcutTarget {
  type: ShortcutType
  /** Title of the row, also used as the voice phrase. */
  name: string
  family: Family
}

export const buildFamilyShortcut = ({type, name, family}: ShortcutTarget): WidgetSiriShortcut => ({
  type,
  name,
  invocationPhrase: name,
  familyId: family.familyId,
  // `enable: 0` turns notifications off.
  ext: {familyName: family.name, ...(type === 'disturb' && {enable: 0})},
})

export function buildDeviceShortcut(chosen: ShortcutTarget, device: ShortcutDevice): WidgetSiriShortcut {
  const {deviceId, productId, groupControlFlg, name: deviceName, catalog} = device
  const ext = {
    familyName: chosen.family.name,
    deviceId: String(deviceId),
    productId,
    groupControlFlg,
    deviceName,
    catalog,
    ...(opensAsChannelZero(device) && {channelId: '0'}),
  }
  return {...buildFamilyShortcut(chosen), ext}
}

const recorders = ['NVR', 'DVR', 'HCVR', 'TS']

/** Whether a shortcut opens the device as channel 0. Multi-channel devices need a view of all channels for this. */
function opensAsChannelZero({catalog = '', channelNum = 0, multiView}: ShortcutDevice): boolean {
  const isMultiChannel = recorders.includes(catalog.toUpperCase()) || channelNum > 1
  const hasMultiView = Number.parseInt(multiView || '0', 10) !== 0
  if (isMultiChannel && !hasMultiView) return false
  return channelNum > 0
}

/** Whether the device can have a shortcut. Devices that the user can access only temporarily can't. */
export function canHaveShortcut({rules, channelList}: ShortcutDevice): boolean {
  const firstChannelRules = channelList?.[0]?.rules
  const isTemporary = rules?.includes('tempAuth') || firstChannelRules?.includes('tempAuth')
  return !isTemporary
}

export const buildSceneShortcut = ({name, smartType, id}: SceneInfo, familyId: string) => ({
  name,
  sceneType: smartType,
  sceneId: String(id),
  familyId,
  invocationPhrase: name,
})
