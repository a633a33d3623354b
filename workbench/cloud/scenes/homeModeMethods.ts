import {devicesOf, familyOf, listOf, ownFamilyOf, pageOf, sameId} from '../household/access'
import type {Device, Family} from '../household/types'
import {Refusal} from '../Refusal'
import type {Fields, Methods} from '../types'
import {homeModeScene} from './createSceneHome'
import type {HomeMode, Item, SceneHome} from './types'

type Taking = Device & {homeMode: NonNullable<Device['homeMode']>}

const takesPart = (device: Device): device is Taking => device.homeMode !== undefined

const commands = {
  camera: {armed: 'Enable notifications', disarmed: 'Disable notifications'},
  gateway: {armed: 'Switch to Away Mode', disarmed: 'Switch to Disarmed Mode'},
}

/**
 * Arms or disarms the selected devices, depending on which scene of the home mode is run. Returns the result in the
 * format of a regular scene.
 */
export function armDevices(home: SceneHome, familyId: string, sceneId: unknown): {name: string; actionList: Item[]} {
  const mode = home.homeModes[familyId]
  const state = sameId(mode?.armed.id, sceneId) ? 'armed' : 'disarmed'
  const chosen = home.devices
    .filter(takesPart)
    .filter(({familyId: its, homeMode}) => its === familyId && homeMode.selected)
  if (!mode || !sameId(mode[state].id, sceneId)) return {name: '', actionList: []}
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

export function homeModeMethods(home: SceneHome): Methods {
  const taking = (family: Family) => devicesOf(home, family).filter(takesPart)

  function choose(family: Family, chosen: Fields[]) {
    for (const {record, homeMode} of taking(family))
      homeMode.selected = chosen.some(({deviceId}) => sameId(deviceId, record.deviceId))
  }

  function modeOf(family: Family): HomeMode {
    const mode = home.homeModes[family.familyId]
    if (!mode) throw new Refusal(10001, `${family.name} has no home mode`)
    return mode
  }

  function sceneOf(family: Family, sceneId: unknown) {
    const mode = modeOf(family)
    const armedType = sameId(mode.disarmed.id, sceneId) ? ('disarmed' as const) : ('armed' as const)
    return {armedType, scene: mode[armedType]}
  }

  function scheduleOf(data: Fields) {
    const {schedule} = modeOf(familyOf(home, data))
    if (!schedule || !sameId(schedule.scheduleId, data.scheduleId))
      throw new Refusal(10001, `no schedule ${data.scheduleId}`)
    return schedule
  }

  return {
    'iot.smart.GetArmedGroup': data => {
      const family = familyOf(home, data)
      const {armed, disarmed, schedule} = home.homeModes[family.familyId] ?? {}
      return {
        armed: armed && {sceneId: armed.id, name: armed.name},
        disarmed: disarmed && {sceneId: disarmed.id, name: disarmed.name},
        schedule: schedule && {scheduleId: schedule.scheduleId, enable: schedule.enable},
        existSelectedDevice: taking(family).some(({homeMode}) => homeMode.selected),
      }
    },
    'iot.smart.QueryArmedExecuteStatus': data => home.homeModes[familyOf(home, data).familyId]?.last,
    'iot.smart.GetArmed': data => {
      const {armedType, scene} = sceneOf(familyOf(home, data), data.sceneId)
      return {armedType, name: scene.name, showHomepage: scene.showHomepage}
    },
    'iot.smart.GetArmedDeviceList': data => {
      const family = familyOf(home, data)
      const state = data.sceneId === undefined ? 'armed' : sceneOf(family, data.sceneId).armedType
      const {page, next, hasMore} = pageOf(taking(family), data.position, data.limit)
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
              title: commands[kind][state],
              iconIdentifier: kind === 'gateway' ? `smart_icon_${state}` : undefined,
            },
          ],
        })),
        position: next,
        hasMore,
      }
    },
    'iot.smart.CreateArmed': data => {
      const family = ownFamilyOf(home, data)
      if (home.homeModes[family.familyId]) throw new Refusal(13060, `${family.name} has a home mode already`)
      home.homeModes[family.familyId] = {
        armed: homeModeScene('armed', home.nextId++),
        disarmed: homeModeScene('disarmed', home.nextId++),
      }
      choose(family, listOf((data.armed as Fields | undefined)?.devices))
    },
    'iot.smart.UpdateArmed': data => {
      const family = ownFamilyOf(home, data)
      const {scene} = sceneOf(family, data.sceneId)
      scene.showHomepage = data.showHomepage === true
      choose(family, listOf(data.selectedDevices))
    },
    'iot.smart.PageGetArmedDeviceStatusList': data => {
      const {page, next, hasMore} = pageOf(taking(familyOf(home, data)), data.transferStr, data.limit)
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
      const device = taking(familyOf(home, data)).find(({record}) => sameId(record.deviceId, data.deviceId))
      if (!device?.homeMode.selected) throw new Refusal(15104, 'not chosen for the home mode')
      device.homeMode.armed = data.targetState === 'armed'
      return {result: true}
    },

    'iot.smart.CreateArmedSchedule': data => {
      const mode = modeOf(ownFamilyOf(home, data))
      mode.schedule ??= {scheduleId: home.nextId++, enable: true, expression: '[["0","604800"]]'}
      return {scheduleId: mode.schedule.scheduleId}
    },
    'iot.smart.GetArmedSchedule': data => ({expression: scheduleOf(data).expression}),
    'iot.smart.UpdateArmedSchedule': data => {
      ownFamilyOf(home, data)
      scheduleOf(data).expression = JSON.stringify(data.expression)
    },
    'iot.smart.SwitchArmedSchedule': data => {
      scheduleOf(data).enable = data.enable === true
    },
  }
}
