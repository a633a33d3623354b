import {familyOf, listOf, listsTold, ownFamilyOf, sameId} from '../household/access'
import {Refusal} from '../Refusal'
import type {Fields, Methods} from '../types'
import {runScene} from './runScene'
import type {HomeEntry, Item, Scene, SceneHome} from './types'

const MOST_OF_A_KIND = 30
const MOST_ON_HOMEPAGE = 6
const kinds = {1: 'scene', 2: 'auto'} as const

export const sceneUsesDevice = ({conditionList, statusConditionList, actionList}: Scene, deviceId: unknown) =>
  [...conditionList, ...statusConditionList, ...actionList].some(
    ({entityType, entityId}) => /DEVICE|CONTINUOUSEVENT/.test(entityType) && sameId(entityId, deviceId),
  )

const isOn = (flag: unknown) => flag === true || flag === 1 || flag === '1'

/**
 * Returns the fields that a client may set. Drops the `type` of the period, which marks an unchanged default in local
 * time.
 */
function fieldsOf({id, familyId, uuid, ...fields}: Fields): Partial<Scene> {
  const {effectiveTime} = (fields.precondition || {}) as {effectiveTime?: Fields}
  if (effectiveTime) {
    const {type, ...period} = effectiveTime
    fields.precondition = {effectiveTime: period}
  }
  if ('showHomepage' in fields) fields.showHomepage = isOn(fields.showHomepage)
  return fields
}

/** Adds a scene with the fields of the request, unless the home already has the maximum number. */
export function addScene(home: SceneHome, smartType: Scene['smartType'], data: Fields): number {
  const {familyId} = ownFamilyOf(home, data)
  const ofFamily = home.scenes.filter(scene => scene.familyId === familyId)
  if (ofFamily.filter(scene => scene.smartType === smartType).length >= MOST_OF_A_KIND)
    throw new Refusal(13032, `${MOST_OF_A_KIND} of this kind are the most`)
  const scene: Scene = {
    id: home.nextId,
    familyId,
    smartType,
    name: '',
    picture: '',
    homeType: 'customize',
    matchType: 'ANY',
    statusMatchType: 'ANY',
    precondition: '',
    conditionList: [] as Item[],
    statusConditionList: [] as Item[],
    actionList: [] as Item[],
    enable: true,
    showHomepage: false,
    sort: 0,
    ...fieldsOf(data),
  }
  if (smartType === 'auto') scene.automationName = scene.name
  putOnHomepage(home, scene, false)
  home.scenes.push(scene)
  home.nextId += 1
  return scene.id
}

const homeEntriesOf = ({homeModes, recommended}: SceneHome, familyId: string): HomeEntry[] => {
  const {armed, disarmed} = homeModes[familyId] ?? {}
  return [armed, disarmed, ...(recommended[familyId] ?? [])].filter(entry => entry?.showHomepage) as HomeEntry[]
}

/** Puts a scene that is new on the homepage in last place. */
function putOnHomepage(home: SceneHome, scene: Scene, before: boolean) {
  if (!scene.showHomepage || before) return
  const there = home.scenes.filter(
    other => other.familyId === scene.familyId && other.showHomepage && other.id !== scene.id,
  )
  if (there.length >= MOST_ON_HOMEPAGE) throw new Refusal(13099, `${MOST_ON_HOMEPAGE} on the homepage are the most`)
  scene.sort = Math.max(0, ...[...there, ...homeEntriesOf(home, scene.familyId)].map(({sort}) => sort)) + 1
}

export function sceneMethods(home: SceneHome): Methods {
  const sceneOf = (familyId: string, id: unknown, smartType?: Scene['smartType']) =>
    home.scenes.find(
      scene =>
        scene.familyId === familyId &&
        sameId(scene.id, id) &&
        (smartType === undefined || scene.smartType === smartType),
    )

  function update(smartType: Scene['smartType'], data: Fields) {
    const {familyId} = ownFamilyOf(home, data)
    const scene = sceneOf(familyId, data.id, smartType)
    if (!scene) return {result: false}
    const changed: Scene = {...scene, ...fieldsOf(data)}
    if (smartType === 'auto') changed.automationName = changed.name
    putOnHomepage(home, changed, scene.showHomepage)
    home.scenes[home.scenes.indexOf(scene)] = changed
    return {result: true}
  }

  function remove(smartType: Scene['smartType'], data: Fields, id: unknown) {
    const {familyId} = ownFamilyOf(home, data)
    const scene = sceneOf(familyId, id, smartType)
    home.scenes = home.scenes.filter(other => other !== scene)
    return {result: scene !== undefined}
  }

  const listed = (data: Fields, smartType: Scene['smartType']) => {
    const {familyId} = familyOf(home, data)
    return home.scenes.filter(scene => scene.familyId === familyId && scene.smartType === smartType)
  }

  return {
    'iot.smart.GetMixtureHomeList': data =>
      listsTold({
        sceneList: listed(data, 'scene'),
        autoList: data.smartType === 1 ? [] : listed(data, 'auto'),
      }),
    'iot.smart.GetSmartBaseList': data => ({
      result: listed(data, kinds[data.smartType as keyof typeof kinds] ?? 'scene').map(({id, name, picture}) => ({
        id,
        name,
        picture,
      })),
    }),
    'iot.smart.GetSceneCount': data => ({
      sceneCount: listed(data, 'scene').length,
      autoCount: listed(data, 'auto').length,
    }),
    'iot.control.GetSmartSceneDetails': data => {
      const scene = sceneOf(familyOf(home, data).familyId, data.id)
      if (!scene) throw new Refusal(10001, `no scene ${data.id}`)
      const {actionList, homeType, name, picture, showHomepage} = scene
      return {actionList, homeType, name, picture, showHomepage}
    },
    'iot.control.GetAutomationAction': data => ({
      actionList: sceneOf(familyOf(home, data).familyId, data.automationId, 'auto')?.actionList ?? [],
    }),

    'iot.smart.AddSmartScene': data => ({id: addScene(home, 'scene', data)}),
    'iot.smart.AddAutomation': data => ({id: addScene(home, 'auto', data)}),
    'iot.smart.UpdateSmartScene': data => update('scene', data),
    'iot.smart.UpdateAutomation': data => update('auto', data),
    'iot.smart.DelSmartScene': data => remove('scene', data, data.sceneId),
    'iot.smart.DelAutomation': data => remove('auto', data, data.automationId),
    'iot.smart.SwitchAutomation': data => {
      const automation = sceneOf(familyOf(home, data).familyId, data.automationId, 'auto')
      if (automation?.actionList.length === 0) throw new Refusal(13034, 'it has nothing to do yet')
      if (automation) automation.enable = data.enable === true
      return {result: automation !== undefined}
    },
    'iot.smart.TriggerScene': data => {
      const {familyId} = familyOf(home, data)
      return runScene(home, familyId, data.sceneType === 'armed', data.sceneId)
    },

    'iot.smart.GetMixtureCacheHomeListVer2': data => {
      const {familyId} = familyOf(home, data)
      const homeList = [
        ...listed(data, 'scene').filter(({showHomepage}) => showHomepage),
        ...homeEntriesOf(home, familyId),
      ]
      return {
        homeList: homeList
          .sort((one, other) => one.sort - other.sort)
          .map(({id, smartType, name, title, picture, sort}) => ({id, smartType, name: name || title, picture, sort})),
      }
    },
    'iot.smart.SortMixtureHome': data => {
      const {familyId} = familyOf(home, data)
      const order = listOf(data.homeSort)
      const placeOf = ({id, smartType}: {id: number; smartType: string}) =>
        order.find(entry => sameId(entry.id, id) && entry.smartType === smartType)?.sort as number | undefined
      if (order.filter(({smartType}) => smartType === 'scene').length > MOST_ON_HOMEPAGE)
        throw new Refusal(13099, `${MOST_ON_HOMEPAGE} on the homepage are the most`)
      for (const scene of listed(data, 'scene')) {
        scene.showHomepage = placeOf(scene) !== undefined
        scene.sort = placeOf(scene) ?? 0
      }
      // When users select scenes, the request contains only scenes, so the other entries stay behind them.
      for (const entry of homeEntriesOf(home, familyId)) entry.sort = placeOf(entry) ?? order.length + entry.sort
      return {result: true}
    },
  }
}
