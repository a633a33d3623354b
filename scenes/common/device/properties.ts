import {sameId} from '@app/runtime/read/sameId'
import type {ActionItem, ExteriorItem, Properties} from '../../core/types'
import {actionCode} from './actionCode'

/** Keys that accompany a condition or an action but never identify it. */
const technical = ['viewAngle', 'cloudStorage', 'videoToken', 'command', 'delay', 'multiView', 'ptzChn']

/** Returns the keys that identify a condition or an action, sorted as strings: "10" before "9". */
export const getValidKeys = (properties?: object | null): string[] =>
  Object.keys(properties ?? {})
    .filter(key => key && !technical.includes(key))
    .sort()

export const getExteriorObj = (exterior: readonly ExteriorItem[] = []): Record<string, ExteriorItem> =>
  Object.fromEntries(exterior.map(item => [item.enumeration, item]))

/** Returns the keys of an action in display order. */
export function sortMixAction(properties: Properties = {}, exterior: readonly ExteriorItem[] = []): string[] {
  const items = getExteriorObj(exterior)
  const weight = (key: string) => items[key]?.sortWeight || 0
  return getValidKeys(properties).sort((a, b) => weight(a) - weight(b))
}

/** A setting of an action, as shown on cards. */
export type ActionSetting = {
  key: string
  /** Key in `actionMap`. */
  totalKey: string
  showType?: number | undefined
  icon?: string | undefined
  iconIdentifier?: string | undefined
}

const MOST_SETTINGS = 6

/** Returns the first settings of a scene's actions, at most `MOST_SETTINGS`. */
export const getActionPropertiesList = (actions: readonly ActionItem[]): ActionSetting[] =>
  actions.flatMap(settingsOfAction).slice(0, MOST_SETTINGS)

function settingsOfAction(action: ActionItem): ActionSetting[] {
  if (action.entityType === 'SCENE') return settings({menualEnable: '1'})
  const {
    properties,
    exterior,
    channelProperties = [],
    channelExterior = [],
  } = action as Extract<ActionItem, {entityType: 'DEVICE'}>
  return [
    ...settings(properties, exterior),
    ...channelProperties.flatMap(channel =>
      settings(channel.properties, channelExterior.find(one => sameId(one.channelId, channel.channelId))?.exterior),
    ),
  ]
}

function settings(properties: Properties = {}, exterior?: readonly ExteriorItem[]): ActionSetting[] {
  const items = getExteriorObj(exterior)
  return sortMixAction(properties, exterior).map(key => {
    const {showType, icon, iconIdentifier} = items[key] ?? {}
    return {key, totalKey: actionCode(key, properties[key]), showType, icon, iconIdentifier}
  })
}
