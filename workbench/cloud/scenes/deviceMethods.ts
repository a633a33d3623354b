import {deviceOf, devicesOf, familyOf, listOf, listsTold, pageOf, sameId} from '../household/access'
import type {Device} from '../household/types'
import type {Fields, Methods} from '../types'
import {sceneUsesDevice} from './sceneMethods'
import type {Scene, SceneHome} from './types'

const abilities = {1: 'triggers', 2: 'actions', 3: 'states'} as const

/**
 * Whether a device supports triggers, actions or states. Devices that are configured in their own plug-in support
 * actions, too.
 */
const serves = (device: Device, kind: 'triggers' | 'actions' | 'states') =>
  Boolean(device[kind] ?? device.channels?.some(channel => channel[kind]) ?? (kind === 'actions' && device.record.rn))

const capabilities = (device: Device, kind: 'triggers' | 'actions' | 'states') => ({
  item: device[kind] ?? [],
  channelList: (device.channels ?? []).map(({channelId, channelName, ...channel}) => ({
    channelId,
    channelName,
    item: channel[kind] ?? [],
  })),
})

const recordsWith = (scene: Scene, device: Fields) =>
  scene.actionList.some(
    ({entityId, properties}) =>
      sameId(entityId, device.deviceId) && [properties?.recordVideo, properties?.['200600']].includes('on'),
  )

export function deviceMethods(home: SceneHome): Methods {
  function pageForPicker(data: Fields) {
    const kind = abilities[data.smartType as keyof typeof abilities]
    const able = devicesOf(home, familyOf(home, data)).filter(device => kind && serves(device, kind))
    const {page, next, hasMore} = pageOf(able, data.transferStr, data.limit)
    return {item: page.map(({record}) => record), transferStr: next, hasMore}
  }

  return {
    'device.list.SmartDevicePageV2': pageForPicker,
    'iot.smart.GetSmartDeviceList': pageForPicker,
    'iot.smart.GetDeviceTrigger': data => capabilities(deviceOf(home, data), 'triggers'),
    'iot.smart.GetDeviceStatusCond': data => ({item: deviceOf(home, data).states ?? []}),
    'iot.smart.GetDeviceAction': data => {
      const device = deviceOf(home, data)
      return {...capabilities(device, 'actions'), ...device.recording}
    },
    'device.composite.BasicInfoGet': data => {
      const {name, icon} = deviceOf(home, data).record
      return {name, icon}
    },
    'iot.smart.GetDeviceAutomationLinkageLimit': data => {
      const others = home.scenes.filter(({id}) => !sameId(id, data.sceneId))
      return {
        deviceList: listOf(data.deviceList).map(device => ({
          ...device,
          outLimit: others.filter(scene => recordsWith(scene, device)).length >= 2,
        })),
      }
    },
    'iot.smart.GetSceneListOfDevice': data => {
      const {familyId} = familyOf(home, data)
      const scenes = home.scenes.filter(scene => scene.familyId === familyId && sceneUsesDevice(scene, data.deviceId))
      return listsTold({
        sceneList: scenes.filter(({smartType}) => smartType === 'scene'),
        autoList: scenes.filter(({smartType}) => smartType === 'auto'),
      })
    },
    'device.list.DeviceBasicInfoQuery': data => {
      const {page, next, hasMore} = pageOf(devicesOf(home, familyOf(home, data)), data.offset, data.limit)
      return {
        deviceList: page.map(({record, catalog, channels = []}) => ({
          ...record,
          catalog,
          catalogIcon: '',
          ownerId: '',
          groupControlFlg: record.deviceId === 'd5' ? '1' : '0',
          channelNum: channels.length || (catalog === 'IPC' ? 1 : 0),
          multiView: '0',
          // Temporary access for a guest, which excludes the device from shortcuts.
          rules: record.deviceId === 'd9' ? 'tempAuth' : '',
          channelList: channels.map(({channelId, channelName}) => ({channelId, channelName, rules: ''})),
        })),
        transferStr: next,
        hasNextPage: hasMore,
      }
    },
  }
}
