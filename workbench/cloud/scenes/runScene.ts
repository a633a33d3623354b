import {isSameId} from '../household/lookup'
import type {Fields} from '../types'
import {runHomeModeScene} from './createHomeModeMethods'
import type {SceneElement, SceneHousehold} from './types'

type CommandResult = {properties: Fields; success: boolean}

const toCommands = (properties: Fields = {}): Fields[] =>
  Object.entries(properties)
    .filter(([key]) => key !== 'viewAngle')
    .map(([key, value]) => ({[key]: value}))

/** Runs an action and returns the result of each of its commands. */
function runAction(
  household: SceneHousehold,
  {entityType, entityId, properties, channelProperties}: SceneElement,
): CommandResult[] {
  if (entityType === 'AUTO') {
    const target = household.scenes.find(({id, smartType}) => smartType === 'auto' && isSameId(id, entityId))
    if (target) target.enable = properties?.automationEnable === '1'
    return [{properties: properties ?? {}, success: target !== undefined}]
  }
  if (entityType !== 'DEVICE') return entityType === 'DELAYTIME' ? [] : [{properties: properties ?? {}, success: true}]
  const inChannels = ((channelProperties ?? []) as {properties: Fields}[]).flatMap(channel =>
    toCommands(channel.properties),
  )
  const online = household.devices.some(({record}) => isSameId(record.deviceId, entityId) && record.status === 'online')
  return [...toCommands(properties), ...inChannels].map(command => ({properties: command, success: online}))
}

/** Runs a manual scene, or arms or disarms the home, and adds the run to the log. */
export function runScene(household: SceneHousehold, familyId: string, isHomeMode: boolean, sceneId: unknown) {
  const scene = isHomeMode
    ? runHomeModeScene(household, familyId, sceneId)
    : household.scenes.find(({id, smartType}) => smartType === 'scene' && isSameId(id, sceneId))
  const executed = (scene?.actionList ?? [])
    .map(action => ({action, commands: runAction(household, action)}))
    .filter(({commands}) => commands.length > 0)
  if (!scene || executed.length === 0) return {noCmds: true, resultList: []}

  const results = executed.flatMap(({commands}) => commands.map(({success}) => success))
  const getStatus = (success: boolean) => (success ? 2 : 3)
  household.runs.unshift({
    id: Math.max(1000, ...household.runs.map(({id}) => id)) + 1,
    familyId,
    sceneName: scene.name,
    executeTime: Date.now(),
    executeStatus: new Set(results).size > 1 ? 5 : getStatus(results.every(Boolean)),
    executePlatform: 'cloud',
    executeDetails: executed.map(({action, commands}) => ({
      ...action,
      name: action.entityName,
      cmdProperties: commands.map(({properties, success}) => ({properties, status: getStatus(success), token: ''})),
    })),
  })
  return {
    noCmds: false,
    resultList: executed.map(({commands}) => ({cmdList: commands.map(({success}) => ({success}))})),
  }
}
