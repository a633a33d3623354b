import {getExteriorObj, getValidKeys} from '../../common/device/properties'
import {ShowType} from '../../common/device/showType'
import type {SceneTarget} from '../../core/routes'
import type {
  ActionItem,
  ConditionItem,
  DeviceAction,
  DeviceCondition,
  Id,
  Range,
  SceneInfo,
  SmartType,
} from '../../core/types'
import {WeatherUse} from '../../core/weatherUse'
import {DeviceUse} from '../device/deviceUse'
import {toPickedDevice} from '../device/toDeviceEntity'
import {buildTriggerRangeParams} from '../rules/climate'
import {parseRangeValue} from '../rules/parseRangeValue'
import {getCreationScreen, type ItemKind, isGeofenceKind} from '../sheets/itemKind'

interface Scene {
  id?: Id | undefined
  smartType: SmartType
}

/** Where a condition or an action is edited. */
export type Destination =
  | SceneTarget
  /** The host lets the user choose a place. */
  | {place: {entityType: string; [field: string]: unknown}}
  /** The device's own plug-in edits the action. */
  | {pluginAction: DeviceAction}

const from = 'EditScene'

/** Returns where a new condition or action of the given kind is created. */
export function getNewItemDestination(kind: ItemKind, {id, smartType}: Scene): Destination {
  if (isGeofenceKind(kind)) return {place: {entityType: kind.route}}
  return getCreationScreen(kind, {id, smartType, from})
}

/**
 * Returns where an action for the agent's scene is created: on the screen of the device that triggers the scene or, if
 * there is none, in the device list.
 */
export function getAgentActionDestination({conditionList, smartType}: SceneInfo): Destination {
  const trigger = conditionList[0]
  const hasDevice = trigger && 'entityId' in trigger && trigger.entityId
  if (!hasDevice) return {route: 'SelectDevice', params: {type: DeviceUse.Action, smartType, from}}
  const {entityId, entityName, icon, productId, apId, channelId} = trigger
  // `apId` and `channelId` are needed to tell a hub's accessory from the hub and a recorder's camera from the recorder.
  const deviceInfo = {name: entityName, icon, productId, apId, channelId, deviceId: entityId}
  return {
    route: 'SelectDeviceAction',
    params: {deviceInfo, properties: {}, smartType, from, isAgentInnerRN: true},
  }
}

/** Returns where a condition is edited, or undefined if it can't be edited. */
export function getConditionDestination(item: ConditionItem, smartType: SmartType): Destination | undefined {
  switch (item.entityType) {
    case 'DEVICE':
    case 'CONTINUOUSEVENT':
      return getTriggerDestination(item, smartType)
    case 'GEOINTO':
    case 'GEOOUTOF':
      return {place: {...item.properties, entityType: item.entityType}}
    case 'TIMING':
      return {route: 'TimingSchedule', params: {from, smartType, properties: item.properties}}
    case 'WEATHER':
      return {route: 'WeatherManager', params: {type: WeatherUse.Trigger, from, cond: item.properties.cond}}
    default:
      item satisfies never
      return undefined
  }
}

function getTriggerDestination(item: DeviceCondition, smartType: SmartType): Destination | undefined {
  const {properties, exterior, chnId, entityType} = item
  const [msgType = ''] = getValidKeys(properties)
  const {showType, range = [0, 0], step, multiple, unit} = getExteriorObj(exterior)[msgType] ?? {}
  const params = {from, smartType, chnId, properties, entityType, msgType, showType, deviceInfo: toPickedDevice(item)}
  switch (showType) {
    case ShowType.NoValue:
      return {route: 'SelectDeviceTrigger', params}
    case ShowType.List:
      return {route: 'SelectEnumeration', params}
    case ShowType.Duration:
      return {route: 'SelectTime', params}
    case ShowType.Comparison: {
      const {value, rule} = parseRangeValue(properties[msgType])
      const [min, max] = range
      const list: Range = rule === '>' ? [Number(value), max] : [min, Number(value)]
      return {route: 'SelectTabSlider', params: {...params, list, range, step, multiple, unit, rule}}
    }
    // This slider is only for actions.
    case ShowType.Slider:
      return undefined
    default: {
      // Temperature and humidity have a screen of their own. All other triggers have no value to edit.
      const climate = buildTriggerRangeParams(msgType, properties[msgType])
      if (climate) return {route: 'SelectRange', params: {...params, ...climate}}
      return {route: 'SelectDeviceTrigger', params}
    }
  }
}

/** Returns where an action is edited. */
export function getActionDestination(item: ActionItem, {id, smartType}: Scene, isFromAgent = false): Destination {
  const {entityId, entityName, icon, properties} = item
  switch (item.entityType) {
    case 'USER':
      return {route: properties.DND === undefined ? 'FamilyMode' : 'DNDMode', params: {properties}}
    case 'AUTO':
      return {
        route: 'AutoExecSceneAction',
        params: {sceneInfo: {id: entityId, name: entityName, picture: icon}, properties},
      }
    case 'SCENE':
      return {route: 'ManualExecScene', params: {sceneInfo: {entityId}}}
    default: {
      const isSetInDevicePlugin = properties.show && properties.command
      if (isSetInDevicePlugin) return {pluginAction: item}
      return getDeviceActionDestination(item, {id, smartType}, isFromAgent)
    }
  }
}

const getDeviceActionDestination = (
  item: DeviceAction,
  {id = 0, smartType}: Scene,
  isFromAgent: boolean,
): Destination => ({
  route: 'SelectDeviceAction',
  params: {
    deviceInfo: toPickedDevice(item),
    properties: item.properties,
    channelProperties: item.channelProperties,
    smartType,
    sceneId: id,
    isAgentInnerRN: isFromAgent,
  },
})
