import {hallwayCamera, lamp} from '../household/devices'
import {getDevice, getFamily, getFamilyDevices, getPage, isSameId, omitEmptyLists, parseList} from '../household/lookup'
import type {Device} from '../household/types'
import type {Fields, Methods} from '../types'
import {sceneUsesDevice} from './createSceneMethods'
import type {Scene, SceneElement, SceneHousehold} from './types'

const capabilityKinds = {1: 'triggers', 2: 'actions', 3: 'states'} as const

/**
 * Whether a device supports triggers, actions or states. Devices that are configured in their own plug-in support
 * actions, too.
 */
function hasCapability(device: Device, kind: 'triggers' | 'actions' | 'states'): boolean {
  if (device[kind]) return true
  if (device.channels) return device.channels.some(channel => channel[kind] !== undefined)
  return kind === 'actions' && Boolean(device.record.rn)
}

const getCapabilities = (device: Device, kind: 'triggers' | 'actions' | 'states') => ({
  item: device[kind] ?? [],
  channelList: (device.channels ?? []).map(({channelId, channelName, ...channel}) => ({
    channelId,
    channelName,
    item: channel[kind] ?? [],
  })),
})

/** Number of scenes that may record a video with the same camera. */
const MAX_RECORDING_SCENES = 2
/** Whether an action records a video. Cameras call the property "recordVideo" or "200600". */
const startsRecording = ({properties}: SceneElement) =>
  properties?.recordVideo === 'on' || properties?.['200600'] === 'on'
const hasRecordingAction = (scene: Scene, device: Fields) =>
  scene.actionList.some(action => isSameId(action.entityId, device.deviceId) && startsRecording(action))

export function createDeviceMethods(household: SceneHousehold): Methods {
  function pageForPicker(data: Fields) {
    const kind = capabilityKinds[data.smartType as keyof typeof capabilityKinds]
    const capableDevices = getFamilyDevices(household, getFamily(household, data)).filter(
      device => kind && hasCapability(device, kind),
    )
    const {page, next, hasMore} = getPage(capableDevices, data.transferStr, data.limit)
    return {item: page.map(({record}) => record), transferStr: next, hasMore}
  }

  return {
    'device.list.SmartDevicePageV2': pageForPicker,
    'iot.smart.GetSmartDeviceList': pageForPicker,
    'iot.smart.GetDeviceTrigger': data => getCapabilities(getDevice(household, data), 'triggers'),
    'iot.smart.GetDeviceStatusCond': data => ({item: getDevice(household, data).states ?? []}),
    'iot.smart.GetDeviceAction': data => {
      const device = getDevice(household, data)
      return {...getCapabilities(device, 'actions'), ...device.recording}
    },
    'device.composite.BasicInfoGet': data => {
      const {name, icon} = getDevice(household, data).record
      return {name, icon}
    },
    'iot.smart.GetDeviceAutomationLinkageLimit': data => {
      const others = household.scenes.filter(({id}) => !isSameId(id, data.sceneId))
      return {
        deviceList: parseList(data.deviceList).map(device => ({
          ...device,
          outLimit: others.filter(scene => hasRecordingAction(scene, device)).length >= MAX_RECORDING_SCENES,
        })),
      }
    },
    'iot.smart.GetSceneListOfDevice': data => {
      const {familyId} = getFamily(household, data)
      const scenes = household.scenes.filter(
        scene => scene.familyId === familyId && sceneUsesDevice(scene, data.deviceId),
      )
      return omitEmptyLists({
        sceneList: scenes.filter(({smartType}) => smartType === 'scene'),
        autoList: scenes.filter(({smartType}) => smartType === 'auto'),
      })
    },
    'device.list.DeviceBasicInfoQuery': data => {
      const {page, next, hasMore} = getPage(
        getFamilyDevices(household, getFamily(household, data)),
        data.offset,
        data.limit,
      )
      return {
        deviceList: page.map(({record, catalog, channels = []}) => ({
          ...record,
          catalog,
          catalogIcon: '',
          ownerId: '',
          // The app labels this device "Group Control".
          groupControlFlg: record.deviceId === lamp.record.deviceId ? '1' : '0',
          channelNum: channels.length || (catalog === 'IPC' ? 1 : 0),
          multiView: '0',
          // The user only has temporary access to this device, so the app must not offer shortcuts for it.
          rules: record.deviceId === hallwayCamera.record.deviceId ? 'tempAuth' : '',
          channelList: channels.map(({channelId, channelName}) => ({channelId, channelName, rules: ''})),
        })),
        transferStr: next,
        hasNextPage: hasMore,
      }
    },
  }
}
