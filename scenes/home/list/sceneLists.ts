import {readScene} from '../../core/readScene'
import {sameId} from '../../core/sameId'
import type {SceneListsReply} from '../../core/services/sceneServices'
import type {Id, SceneInfo, SmartType} from '../../core/types'

export interface SceneLists {
  /** Manual scenes. */
  sceneList: SceneInfo[]
  /** Automations. */
  autoList: SceneInfo[]
}

export const hasScenes = ({sceneList, autoList}: SceneLists): boolean => sceneList.length + autoList.length > 0

/**
 * The scenes and automations of a family as the server lists them. What can't be read or belongs to another family is left
 * out; a reply that holds nothing else is of no use.
 */
export function readSceneLists(reply: unknown, familyId: string): SceneLists {
  if (typeof reply !== 'object' || reply === null) throw new Error('No scenes in the reply')
  const {sceneList, autoList} = reply as SceneListsReply
  const [scenes, automations] = [sceneList ?? [], autoList ?? []]
  if (!Array.isArray(scenes) || !Array.isArray(automations)) throw new Error('The reply has no lists of scenes')
  const lists = {
    sceneList: readList(scenes, 'scene', familyId),
    autoList: readList(automations, 'auto', familyId),
  }
  if (scenes.length + automations.length > 0 && !hasScenes(lists)) throw new Error('None of the scenes can be shown')
  return lists
}

const readList = (list: unknown[], smartType: SmartType, familyId: string): SceneInfo[] =>
  list.flatMap(record => {
    if (typeof record !== 'object' || record === null) return []
    const {familyId: owner} = record as {familyId?: Id}
    return owner === undefined || sameId(owner, familyId) ? {...readScene(record), smartType} : []
  })

/** The lists with one automation switched. */
export const withEnabled = ({sceneList, autoList}: SceneLists, id: Id, enable: boolean): SceneLists => ({
  sceneList,
  autoList: autoList.map(automation => (sameId(automation.id, id) ? {...automation, enable} : automation)),
})
