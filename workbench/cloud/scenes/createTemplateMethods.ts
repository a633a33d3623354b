import {ApiError} from '../ApiError'
import {backDoorSensor, frontDoorCamera, gateway, hallwayCamera, lamp, recorder} from '../household/devices'
import {getDevice, getFamily, getFamilyDevices, isSameId, omitEmptyLists, parseList} from '../household/lookup'
import {PropertyCode} from '../household/propertyCode'
import type {Device} from '../household/types'
import {getImageUrl, ORIGIN_PLACEHOLDER} from '../originPlaceholder'
import type {Fields, Methods} from '../types'
import {addScene} from './createSceneMethods'
import {createDeviceAction} from './data/scenes'
import {
  ActionType,
  ConditionType,
  type Properties,
  type SceneElement,
  type SceneHousehold,
  type Template,
} from './types'

interface DeviceOption {
  /** Devices that support the action or condition. */
  devices: Device[]
  /** Properties that the action sets, or that the condition checks. */
  properties: Properties
  /** Whether the devices are selected by default. */
  selected?: boolean
}

const camerasWithPrivacyMode = [frontDoorCamera, recorder, hallwayCamera]

const deviceActions: Record<number, DeviceOption> = {
  [ActionType.TurnLightsOn]: {devices: [lamp], properties: {[PropertyCode.Power]: 'on'}},
  [ActionType.TurnLightsOff]: {devices: [lamp], properties: {[PropertyCode.Power]: 'off'}},
  // The sample home has no smart plugs, so the app only suggests some from `purchasableDevices`.
  [ActionType.TurnPowerOff]: {devices: [], properties: {}},
  [ActionType.ArmDevices]: {devices: [gateway], properties: {'cmd-CloudArmed': 'on'}, selected: true},
  [ActionType.EnablePrivacyMode]: {devices: camerasWithPrivacyMode, properties: {[PropertyCode.PrivacyMode]: '1'}},
  [ActionType.DisablePrivacyMode]: {devices: camerasWithPrivacyMode, properties: {[PropertyCode.PrivacyMode]: '0'}},
  [ActionType.RecordVideo]: {devices: [frontDoorCamera, hallwayCamera], properties: {recordVideo: 'on'}},
}
const homeModeActions: Record<number, Properties> = {
  [ActionType.ArmHome]: {FAMILY_ARM: 'away'},
  [ActionType.DisarmHome]: {FAMILY_ARM: 'disarmed'},
}
const deviceConditions: Record<number, DeviceOption> = {
  [ConditionType.HomeMode]: {devices: [gateway], properties: {[PropertyCode.HomeMode]: '0'}},
  [ConditionType.DoorOpens]: {devices: [backDoorSensor], properties: {opendoormagnetic: ''}},
}
const purchasableDevices = [
  {actionType: ActionType.TurnLightsOff, deviceModel: 'Bulb B1', icon: getImageUrl('lamp')},
  {actionType: ActionType.TurnPowerOff, deviceModel: 'Smart plug S1', icon: getImageUrl('socket')},
  {actionType: ActionType.TurnPowerOff, deviceModel: 'Outdoor plug S2', icon: getImageUrl('socket')},
  {actionType: ActionType.RecordVideo, deviceModel: 'Camera C3', icon: getImageUrl('camera')},
]

/** Whether two records describe the same device. Each user has copies of the devices. */
const isSameDevice = (one: Device, other: Device) => one.record.deviceId === other.record.deviceId

/** Returns one entry for each channel of a device, or a single entry if it has no channels. */
const toChannelEntries = ({record, channels}: Device, more: Fields): Fields[] =>
  (channels ?? [{channelId: null, channelName: ''}]).map(({channelId, channelName}) => ({
    deviceId: record.deviceId,
    productId: record.productId,
    channelId,
    channelName,
    name: record.name,
    icon: record.icon,
    deviceStatus: record.status,
    ...more,
  }))

export function createTemplateMethods(household: SceneHousehold): Methods {
  function getTemplate({recommendSceneType}: Fields): Template {
    const template = household.templates.find(({type}) => isSameId(type, recommendSceneType))
    if (!template) throw new ApiError(10001, `unknown template ${recommendSceneType}`)
    return template
  }

  function getTemplateList(data: Fields) {
    const family = getFamily(household, data)
    const templates = getFamilyDevices(household, family).length > 0 ? household.templates : []
    return templates.map(({type, triggerType, picture}, index) => ({
      recommendSceneType: type,
      triggerType,
      scenePic: getImageUrl(`template ${picture}`),
      sceneBigPic: index === 0 ? `${ORIGIN_PLACEHOLDER}/webfrontstatic/sample/evening.json` : '',
    }))
  }

  function getTemplateDetail(data: Fields) {
    const {type, conditionTypes, actionTypes} = getTemplate(data)
    return {recommendSceneType: type, conditionTypes, actionTypes}
  }

  /** Returns the home's devices that support the conditions and actions of a template. */
  function getTemplateDevices(data: Fields) {
    const {conditionTypes, actionTypes} = getTemplate(data)
    const homeDevices = getFamilyDevices(household, getFamily(household, data))

    function getEntries(option: DeviceOption | undefined, typeField: Fields): Fields[] {
      if (!option) return []
      const {devices, selected = false} = option
      return homeDevices
        .filter(homeDevice => devices.some(device => isSameDevice(device, homeDevice)))
        .flatMap(homeDevice => toChannelEntries(homeDevice, {...typeField, selected}))
    }

    return {
      ifInfrared: false,
      condDevices: conditionTypes.flatMap(type => getEntries(deviceConditions[type], {conditionType: type})),
      devices: actionTypes.flatMap(type => getEntries(deviceActions[type], {actionType: type})),
      transferStr: '',
      hasMore: false,
    }
  }

  /**
   * Creates an action or condition for the device or channel that the user selected. Here, conditions have the same
   * fields as actions.
   */
  function createElement(option: DeviceOption | undefined, selection: Fields): SceneElement {
    if (!option) throw new ApiError(13061, 'no device supports this')
    const {properties} = option
    const device = getDevice(household, selection)
    const channelId = String(selection.channelId ?? '0')
    const isWholeDevice = channelId === '0'
    if (isWholeDevice) return createDeviceAction(device, properties, {channelProperties: []})
    return createDeviceAction(device, {}, {channelProperties: [{channelId, properties}]})
  }

  function createAction(selection: Fields): SceneElement {
    const actionType = Number(selection.actionType)
    const properties = homeModeActions[actionType]
    if (properties) return {entityType: 'USER', entityId: '', properties, delay: {minute: 0, second: 0}}
    return createElement(deviceActions[actionType], selection)
  }

  /** Returns the conditions of a new automation. One with a schedule has no period in which it is active. */
  function getConditions({condDevices, condTiming, precondition}: Fields): Fields {
    const conditionList = parseList(condDevices).map(selection =>
      createElement(deviceConditions[Number(selection.conditionType)], selection),
    )
    if (!condTiming) return {conditionList, precondition}
    const schedule = {entityType: 'TIMING', properties: condTiming}
    return {conditionList: [...conditionList, schedule], precondition: ''}
  }

  function buildScene(data: Fields) {
    const {triggerType} = getTemplate(data)
    const {familyId, name, icon, recommendSceneType} = data
    const actionList = parseList(data.devices).map(createAction)
    const fields = {familyId, name, picture: icon, actionList, recommendSceneType}
    if (triggerType === 'manual') {
      const sceneId = addScene(household, 'scene', {...fields, showHomepage: data.showHomePage})
      return {sceneId, sceneType: 'scene'}
    }
    const sceneId = addScene(household, 'auto', {...fields, areaName: data.areaName, ...getConditions(data)})
    return {sceneId, sceneType: 'auto'}
  }

  return {
    'iot.smart.RecommendTemplateTypeList': data => omitEmptyLists({recommendIfEnableList: getTemplateList(data)}),
    'iot.smart.RecommendTemplateDetail': getTemplateDetail,
    'iot.smart.RecommendTemplateDevices': getTemplateDevices,
    'iot.smart.RecommendTemplateBuildScene': buildScene,
    'iot.smart.RecommendPurchaseDevice': data => {
      const {conditionTypes, actionTypes} = getTemplate(data)
      return {
        deviceList: purchasableDevices.filter(({actionType}) => actionTypes.includes(actionType)),
        condDeviceList: conditionTypes.includes(ConditionType.DoorOpens)
          ? [{conditionType: ConditionType.DoorOpens, deviceModel: 'Door sensor D1', icon: getImageUrl('door')}]
          : [],
      }
    },
    // Older names of the first four methods above.
    'iot.smart.RecommendTypeList': data => ({recommendIfEnableList: getTemplateList(data)}),
    'iot.smart.RecommendDetail': getTemplateDetail,
    'iot.smart.RecommendDevices': getTemplateDevices,
    'iot.smart.RecommendSave': buildScene,
    'iot.smart.SwitchRecommend': data => {
      const {familyId} = getFamily(household, data)
      const built = household.scenes.filter(
        scene => scene.familyId === familyId && isSameId(scene.recommendSceneType, data.recommendSceneType),
      )
      for (const scene of built) scene.enable = data.enable === true
      return {result: built.length > 0}
    },
    'iot.smart.RecommendTypeDel': data => {
      const template = getTemplate(data)
      household.templates = household.templates.filter(other => other !== template)
      return {result: true}
    },
  }
}
