import {parseString} from '@app/runtime/parse/fields'
import {isSameId} from '@app/runtime/parse/isSameId'
import {toRecords} from '@app/runtime/parse/toRecords'
import {parseScene} from './parseScene'
import type {Id, SceneInfo} from './types'

export type ListedScene = SceneInfo & {id: Id}

/** One list of scenes for each list in `Lists`. */
type SceneLists<Lists> = {[List in keyof Lists]: ListedScene[]}

/**
 * Parses the scene lists of a response, dropping scenes that are invalid or belong to another home. Throws if a list
 * is neither missing nor an array, or if all scenes were dropped, so that the user sees an error, not an empty list.
 */
export function parseFamilyScenes<Lists extends unknown[]>(familyId: string, ...lists: Lists): SceneLists<Lists> {
  const receivedLists = lists.map(list => list ?? [])
  const sceneLists = lists.map(list => parseSceneList(familyId, list))

  const hasInvalidList = !receivedLists.every(Array.isArray)
  const areAllDropped = receivedLists.flat().length > 0 && sceneLists.flat().length === 0
  if (hasInvalidList || areAllDropped) throw new Error('The response has no valid scenes')
  return sceneLists as SceneLists<Lists>
}

const parseSceneList = (familyId: string, list: unknown): ListedScene[] =>
  toRecords(list)
    .map(parseScene)
    .filter(scene => hasId(scene))
    .filter(scene => isSameId(scene.familyId ?? familyId, familyId))

const hasId = (scene: SceneInfo): scene is ListedScene => parseString(scene.id) !== ''
