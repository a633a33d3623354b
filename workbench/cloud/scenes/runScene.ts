import {sameId} from '../household/access'
import type {Fields} from '../types'
import {armDevices} from './homeModeMethods'
import type {Item, SceneHome} from './types'

type Command = {properties: Fields; success: boolean}

const commandsOf = (properties: Fields = {}): Fields[] =>
  Object.entries(properties)
    .filter(([key]) => key !== 'viewAngle')
    .map(([key, value]) => ({[key]: value}))

/** Runs an action and returns the result of each of its commands. */
function carryOut(home: SceneHome, {entityType, entityId, properties, channelProperties}: Item): Command[] {
  if (entityType === 'AUTO') {
    const target = home.scenes.find(({id, smartType}) => smartType === 'auto' && sameId(id, entityId))
    if (target) target.enable = properties?.automationEnable === '1'
    return [{properties: properties ?? {}, success: target !== undefined}]
  }
  if (entityType !== 'DEVICE') return entityType === 'DELAYTIME' ? [] : [{properties: properties ?? {}, success: true}]
  const inChannels = ((channelProperties ?? []) as {properties: Fields}[]).flatMap(channel =>
    commandsOf(channel.properties),
  )
  const online = home.devices.some(({record}) => sameId(record.deviceId, entityId) && record.status === 'online')
  return [...commandsOf(properties), ...inChannels].map(command => ({properties: command, success: online}))
}

/** Runs a manual scene, or arms or disarms the home, and adds the run to the log. */
export function runScene(home: SceneHome, familyId: string, ofHomeMode: boolean, sceneId: unknown) {
  const scene = ofHomeMode
    ? armDevices(home, familyId, sceneId)
    : home.scenes.find(({id, smartType}) => smartType === 'scene' && sameId(id, sceneId))
  const done = (scene?.actionList ?? [])
    .map(action => ({action, commands: carryOut(home, action)}))
    .filter(({commands}) => commands.length > 0)
  if (!scene || done.length === 0) return {noCmds: true, resultList: []}

  const results = done.flatMap(({commands}) => commands.map(({success}) => success))
  const statusOf = (success: boolean) => (success ? 2 : 3)
  home.runs.unshift({
    id: Math.max(1000, ...home.runs.map(({id}) => id)) + 1,
    familyId,
    sceneName: scene.name,
    executeTime: Date.now(),
    executeStatus: new Set(results).size > 1 ? 5 : statusOf(results.every(Boolean)),
    executePlatform: 'cloud',
    executeDetails: done.map(({action, commands}) => ({
      ...action,
      name: action.entityName,
      cmdProperties: commands.map(({properties, success}) => ({properties, status: statusOf(success), token: ''})),
    })),
  })
  return {
    noCmds: false,
    resultList: done.map(({commands}) => ({cmdList: commands.map(({success}) => ({success}))})),
  }
}
