import {ApiError} from '../ApiError'
import {getEditableFamily, getFamily, getFamilyDevices, getPage, isSameId, parseList} from '../household/lookup'
import type {Device, Family} from '../household/types'
import type {Fields, Methods} from '../types'
import {createHomeModeScene} from './createSceneHousehold'
import type {HomeMode, SceneElement, SceneHousehold} from './types'

type HomeModeDevice = Device & {homeMode: NonNullable<Device['homeMode']>}

const isHomeModeDevice = (device: Device): device is HomeModeDevice => device.homeMode !== undefined

const commandTitles = {
  camera: {armed: 'Enable notifications', disarmed: 'Disable notifications'},
  gateway: {armed: 'Switch to Away Mode', disarmed: 'Switch to Disarmed Mode'},
}

/**
 * Arms or disarms the selected devices, depending on the scene. Returns the changes as actions of a regular scene, so
 * that the run can be logged.
 */
export function runHomeModeScene(
  home: SceneHousehold,
  familyId: string,
  sceneId: unknown,
): {name: string; actionList: SceneElement[]} {
  const mode = home.homeModes[familyId]
  const state = isSameId(mode?.armed.id, sceneId) ? 'armed' : 'disarmed'
  const chosen = home.devices
    .filter(isHomeModeDevice)
    .filter(({familyId: deviceFamilyId, homeMode}) => deviceFamilyId === familyId && homeMode.selected)
  if (!mode || !isSameId(mode[state].id, sceneId)) return {name: '', actionList: []}
  for (const {homeMode, record} of chosen) if (record.status === 'online') homeMode.armed = state === 'armed'
  if (chosen.length > 0) mode.last = {executeTime: Date.now(), triggerType: 'manual', executeStatus: state}
  return {
    name: mode[state].name || mode[state].title,
    actionList: chosen.map(({record}) => ({
      ...record,
      entityType: 'DEVICE',
      entityId: record.deviceId,
      entityName: record.name,
      properties: {CloudArmed: state === 'armed' ? 'on' : 'off'},
    })),
  }
}

export function createHomeModeMethods(home: SceneHousehold): Methods {
  const getHomeModeDevices = (family: Family) => getFamilyDevices(home, family).filter(isHomeModeDevice)

  function choose(family: Family, chosen: Fields[]) {
    for (const {record, homeMode} of getHomeModeDevices(family))
      homeMode.selected = chosen.some(({deviceId}) => isSameId(deviceId, record.deviceId))
  }

  function modeOf(family: Family): HomeMode {
    const mode = home.homeModes[family.familyId]
    if (!mode) throw new ApiError(10001, `${family.name} has no home mode`)
    return mode
  }

  function sceneOf(family: Family, sceneId: unknown) {
    const mode = modeOf(family)
    const armedType = isSameId(mode.disarmed.id, sceneId) ? ('disarmed' as const) : ('armed' as const)
    return {armedType, scene: mode[armedType]}
  }

  function scheduleOf(data: Fields) {
    const {schedule} = modeOf(getFamily(home, data))
    if (!schedule || !isSameId(schedule.scheduleId, data.scheduleId))
      throw new ApiError(10001, `unknown schedule ${data.scheduleId}`)
    return schedule
  }

  return {
    'iot.smart.GetArmedGroup': data => {
      const family = getFamily(home, data)
      const {armed, disarmed, schedule} = home.homeModes[family.familyId] ?? {}
      return {
        armed: armed && {sceneId: armed.id, name: armed.name},
        disarmed: disarmed && {sceneId: disarmed.id, name: disarmed.name},
        schedule: schedule && {scheduleId: schedule.scheduleId, enable: schedule.enable},
        existSelectedDevice: getHomeModeDevices(family).some(({homeMode}) => homeMode.selected),
      }
    },
    'iot.smart.QueryArmedExecuteStatus': data => home.homeModes[getFamily(home, data).familyId]?.last,
    'iot.smart.GetArmed': data => {
      const {armedType, scene} = sceneOf(getFamily(home, data), data.sceneId)
      return {armedType, name: scene.name, showHomepage: scene.showHomepage}
    },
    'iot.smart.GetArmedDeviceList': data => {
      const family = getFamily(home, data)
      const state = data.sceneId === undefined ? 'armed' : sceneOf(family, data.sceneId).armedType
      const {page, next, hasMore} = getPage(getHomeModeDevices(family), data.position, data.limit)
      return {
        devices: page.map(({record, homeMode: {kind, selected}}) => ({
          productId: record.productId,
          deviceId: record.deviceId,
          name: record.name,
          icon: record.icon,
          armedDeviceType: kind,
          selected,
          cmdList: [
            {
              title: commandTitles[kind][state],
              iconIdentifier: kind === 'gateway' ? `smart_icon_${state}` : undefined,
            },
          ],
        })),
        position: next,
        hasMore,
      }
    },
    'iot.smart.CreateArmed': data => {
      const family = getEditableFamily(home, data)
      if (home.homeModes[family.familyId]) throw new ApiError(13060, `${family.name} already has a home mode`)
      home.homeModes[family.familyId] = {
        armed: createHomeModeScene('armed', home.nextId++),
        disarmed: createHomeModeScene('disarmed', home.nextId++),
      }
      choose(family, parseList((data.armed as Fields | undefined)?.devices))
    },
    'iot.smart.UpdateArmed': data => {
      const family = getEditableFamily(home, data)
      const {scene} = sceneOf(family, data.sceneId)
      scene.showHomepage = data.showHomepage === true
      choose(family, parseList(data.selectedDevices))
    },
    'iot.smart.PageGetArmedDeviceStatusList': data => {
      const {page, next, hasMore} = getPage(getHomeModeDevices(getFamily(home, data)), data.transferStr, data.limit)
      return {
        devices: page.map(({record: {productId, deviceId, name, icon}, homeMode}) => ({
          productId,
          deviceId,
          name,
          icon,
          status: homeMode.armed ? 'armed' : 'disarmed',
        })),
        transferStr: next,
        hasMore,
      }
    },
    'iot.smart.ToggleArmedDeviceState': data => {
      const device = getHomeModeDevices(getFamily(home, data)).find(({record}) =>
        isSameId(record.deviceId, data.deviceId),
      )
      if (!device?.homeMode.selected) throw new ApiError(15104, 'the device is not part of the home mode')
      device.homeMode.armed = data.targetState === 'armed'
      return {result: true}
    },

    'iot.smart.CreateArmedSchedule': data => {
      const mode = modeOf(getEditableFamily(home, data))
      mode.schedule ??= {scheduleId: home.nextId++, enable: true, expression: '[["0","604800"]]'}
      return {scheduleId: mode.schedule.scheduleId}
    },
    'iot.smart.GetArmedSchedule': data => ({expression: scheduleOf(data).expression}),
    'iot.smart.UpdateArmedSchedule': data => {
      getEditableFamily(home, data)
      scheduleOf(data).expression = JSON.stringify(data.expression)
    },
    'iot.smart.SwitchArmedSchedule': data => {
      scheduleOf(data).enable = data.enable === true
    },
  }
}
