import {ApiError} from '../ApiError'
import {backDoorSensor, frontDoorCamera, gateway, hallwayCamera, lamp, recorder} from '../household/devices'
import {getDevice, getFamily, getFamilyDevices, isSameId, omitEmptyLists, parseList} from '../household/lookup'
import type {Device} from '../household/types'
import {getImageUrl, ORIGIN_PLACEHOLDER} from '../originPlaceholder'
import type {Fields, Methods} from '../types'
import {addScene} from './createSceneMethods'
import type {SceneElement, SceneHousehold, Template} from './types'

type DeviceOption = {devices: Device[]; properties: Fields; selected?: boolean}

/** Devices that support an action, and the properties that it sets, by action type. */
const actions: Record<number, DeviceOption> = {
  1: {devices: [lamp], properties: {11900: 'on'}},
  2: {devices: [lamp], properties: {11900: 'off'}},
  4: {devices: [], properties: {}},
  8: {devices: [gateway], properties: {'cmd-CloudArmed': 'on'}, selected: true},
  15: {devices: [frontDoorCamera, recorder, hallwayCamera], properties: {13100: '1'}},
  16: {devices: [frontDoorCamera, recorder, hallwayCamera], properties: {13100: '0'}},
  17: {devices: [frontDoorCamera, hallwayCamera], properties: {recordVideo: 'on'}},
}
/** Actions that change the home mode, by action type. */
const homeModeActions: Record<number, Fields> = {22: {FAMILY_ARM: 'away'}, 23: {FAMILY_ARM: 'disarmed'}}
/** Devices that support a condition, and the properties that it checks, by condition type. */
const conditions: Record<number, DeviceOption> = {
  1: {devices: [gateway], properties: {15200: '0'}},
  3: {devices: [backDoorSensor], properties: {opendoormagnetic: ''}},
}
const purchasableDevices = [
  {actionType: 2, deviceModel: 'Bulb B1', icon: getImageUrl('lamp')},
  {actionType: 4, deviceModel: 'Smart plug S1', icon: getImageUrl('socket')},
  {actionType: 4, deviceModel: 'Outdoor plug S2', icon: getImageUrl('socket')},
  {actionType: 17, deviceModel: 'Camera C3', icon: getImageUrl('camera')},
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

  function itemFor(offer: DeviceOption | undefined, chosen: Fields): SceneElement {
    if (!offer) throw new ApiError(13061, 'no device supports this')
    const {record} = getDevice(household, chosen)
    const channelId = String(chosen.channelId ?? '0')
    const inChannel = channelId !== '0'
    return {
      ...record,
      entityType: 'DEVICE',
      entityId: record.deviceId,
      entityName: record.name,
      exterior: [],
      channel: '0',
      properties: inChannel ? {} : offer.properties,
      channelProperties: inChannel ? [{channelId, properties: offer.properties}] : [],
      delay: {minute: 0, second: 0},
    }
  }

  const list = (data: Fields) => {
    const family = getFamily(household, data)
    const templates = getFamilyDevices(household, family).length > 0 ? household.templates : []
    return templates.map(({type, triggerType, picture}, at) => ({
      recommendSceneType: type,
      triggerType,
      scenePic: getImageUrl(`template ${picture}`),
      sceneBigPic: at === 0 ? `${ORIGIN_PLACEHOLDER}/webfrontstatic/sample/evening.json` : '',
    }))
  }
  const devices = (data: Fields) => {
    const template = getTemplate(data)
    const present = getFamilyDevices(household, getFamily(household, data))
    const offered = (types: number[], offers: Record<number, DeviceOption>, key: string) =>
      types.flatMap(type =>
        present
          .filter(device => offers[type]?.devices.some(offered => isSameDevice(offered, device)))
          .flatMap(device => toChannelEntries(device, {[key]: type, selected: offers[type]?.selected ?? false})),
      )
    return {
      ifInfrared: false,
      condDevices: offered(template.conditionTypes, conditions, 'conditionType'),
      devices: offered(template.actionTypes, actions, 'actionType'),
      transferStr: '',
      hasMore: false,
    }
  }
  const detail = (data: Fields) => {
    const {type, conditionTypes, actionTypes} = getTemplate(data)
    return {recommendSceneType: type, conditionTypes, actionTypes}
  }
  const build = (data: Fields) => {
    const {triggerType} = getTemplate(data)
    const actionList = parseList(data.devices).map(chosen => {
      const properties = homeModeActions[Number(chosen.actionType)]
      return properties
        ? {entityType: 'USER', entityId: '', properties, delay: {minute: 0, second: 0}}
        : itemFor(actions[Number(chosen.actionType)], chosen)
    })
    const {name, icon: picture, familyId, precondition, condTiming, areaName} = data
    const shared = {familyId, name, picture, actionList, recommendSceneType: data.recommendSceneType}
    if (triggerType === 'manual')
      return {sceneId: addScene(household, 'scene', {...shared, showHomepage: data.showHomePage}), sceneType: 'scene'}
    const conditionList = parseList(data.condDevices).map(chosen =>
      itemFor(conditions[Number(chosen.conditionType)], chosen),
    )
    return {
      sceneId: addScene(household, 'auto', {
        ...shared,
        areaName,
        conditionList: condTiming ? [...conditionList, {entityType: 'TIMING', properties: condTiming}] : conditionList,
        precondition: condTiming ? '' : precondition,
      }),
      sceneType: 'auto',
    }
  }

  return {
    'iot.smart.RecommendTemplateTypeList': data => omitEmptyLists({recommendIfEnableList: list(data)}),
    'iot.smart.RecommendTemplateDetail': detail,
    'iot.smart.RecommendTemplateDevices': devices,
    'iot.smart.RecommendTemplateBuildScene': build,
    'iot.smart.RecommendPurchaseDevice': data => {
      const {conditionTypes, actionTypes} = getTemplate(data)
      return {
        deviceList: purchasableDevices.filter(({actionType}) => actionTypes.includes(actionType)),
        condDeviceList: conditionTypes.includes(3)
          ? [{conditionType: 3, deviceModel: 'Door sensor D1', icon: getImageUrl('door')}]
          : [],
      }
    },
    // Older names of the first four methods above.
    'iot.smart.RecommendTypeList': data => ({recommendIfEnableList: list(data)}),
    'iot.smart.RecommendDetail': detail,
    'iot.smart.RecommendDevices': devices,
    'iot.smart.RecommendSave': build,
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
