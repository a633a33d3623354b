import type {Family} from '../core/appModel'
import type {SceneInfo} from '../core/types'
import type {ShortcutDevice, ShortcutType, WidgetSiriShortcut} from './shortcutRecords'

interface ShortcutTarget {
  type: ShortcutType
  /** Title of the row, also used as the voice phrase. */
  name: string
  family: Family
}

export function buildFamilyShortcut({type, name, family}: ShortcutTarget): WidgetSiriShortcut {
  const familyName = family.name
  return {
    type,
    name,
    invocationPhrase: name,
    familyId: family.familyId,
    // `enable: 0` turns notifications off.
    ext: type === 'disturb' ? {familyName, enable: 0} : {familyName},
  }
}

export function buildDeviceShortcut(target: ShortcutTarget, device: ShortcutDevice): WidgetSiriShortcut {
  const {deviceId, productId, groupControlFlg, name: deviceName, catalog} = device
  const familyName = target.family.name
  const ext = {familyName, deviceId: String(deviceId), productId, groupControlFlg, deviceName, catalog}
  return {...buildFamilyShortcut(target), ext: opensAsChannelZero(device) ? {...ext, channelId: '0'} : ext}
}

const recorderCatalogs = ['NVR', 'DVR', 'HCVR', 'TS']

/**
 * Whether a shortcut opens channel 0 of the device: its only channel or, if there are several, the view that shows all
 * of them.
 */
function opensAsChannelZero({catalog = '', channelNum = 0, multiView}: ShortcutDevice): boolean {
  const hasChannels = channelNum > 0
  const hasSeveralChannels = recorderCatalogs.includes(catalog.toUpperCase()) || channelNum > 1
  const hasMultiView = Number.parseInt(multiView || '0', 10) !== 0
  return hasChannels && (!hasSeveralChannels || hasMultiView)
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
