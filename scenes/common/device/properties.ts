import {isSameId} from '@app/runtime/parse/isSameId'
import type {ActionItem, DeviceAction, ExteriorItem, Properties} from '../../core/types'
import {getActionCode} from './getActionCode'

/** Keys that accompany a condition or an action but never identify it. */
const technicalKeys = ['viewAngle', 'cloudStorage', 'videoToken', 'command', 'delay', 'multiView', 'ptzChn']

/** Returns the keys that identify a condition or an action, sorted as strings, so "10" comes before "9". */
export const getValidKeys = (properties?: object | null): string[] =>
  Object.keys(properties ?? {})
    .filter(key => key && !technicalKeys.includes(key))
    .sort()

/** Returns the display data of a condition or an action by key. */
export const getExteriorObj = (exterior: readonly ExteriorItem[] = []): Record<string, ExteriorItem> =>
  Object.fromEntries(exterior.map(item => [item.enumeration, item]))

/** Returns the keys of an action in display order. */
export function sortMixAction(properties: Properties = {}, exterior: readonly ExteriorItem[] = []): string[] {
  const items = getExteriorObj(exterior)
  const weight = (key: string) => items[key]?.sortWeight || 0
  return getValidKeys(properties).sort((a, b) => weight(a) - weight(b))
}

/** Setting of an action. The last two fields are only for settings of a channel. */
export interface ActionSetting {
  key: string
  value: unknown
  exterior?: ExteriorItem | undefined
  channelId?: string
  channelName?: string | undefined
}

/** The only setting of an action that runs a manual scene, which the server leaves out. */
export const runSceneProperties: Properties = {menualEnable: '1'}

/** Returns an action's settings in display order, followed by those of its channels. */
export function getActionSettings(action: ActionItem): ActionSetting[] {
  if (action.entityType === 'SCENE') return toSettings(runSceneProperties)
  // Actions without a device have no `exterior` and no channels.
  const {properties, exterior, channelProperties = [], channelExterior = []} = action as DeviceAction
  const channelSettings = channelProperties.flatMap(channel => {
    const description = channelExterior.find(({channelId}) => isSameId(channelId, channel.channelId))
    const settings = toSettings(channel.properties, description?.exterior)
    return settings.map(setting => ({
      ...setting,
      channelId: channel.channelId,
      channelName: description?.channelName,
    }))
  })
  return [...toSettings(properties, exterior), ...channelSettings]
}

function toSettings(properties: Properties = {}, exterior?: readonly ExteriorItem[]): ActionSetting[] {
  const items = getExteriorObj(exterior)
  return sortMixAction(properties, exterior).map(key => ({key, value: properties[key], exterior: items[key]}))
}

/** Setting of an action, as shown on cards. */
export type ActionDisplayItem = {
  key: string
  /** Key in `actionMap`. */
  totalKey: string
  showType?: number | undefined
  icon?: string | undefined
  iconIdentifier?: string | undefined
}

const MAX_SETTINGS = 6

/** Returns up to `MAX_SETTINGS` settings of a scene's actions. */
export const getActionPropertiesList = (actions: readonly ActionItem[]): ActionDisplayItem[] =>
  actions.flatMap(getActionSettings).slice(0, MAX_SETTINGS).map(toDisplayItem)

export function toDisplayItem({key, value, exterior}: ActionSetting): ActionDisplayItem {
  const {showType, icon, iconIdentifier} = exterior ?? {}
  return {key, totalKey: getActionCode(key, value), showType, icon, iconIdentifier}
}
