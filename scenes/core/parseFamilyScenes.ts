import {parseString} from '@app/runtime/parse/fields'
import {isSameId} from '@app/runtime/parse/isSameId'
import {toRecords} from '@app/runtime/parse/toRecords'
import {parseScene} from './parseScene'
import type {Id, SceneInfo} from './types'

export type ListedScene = SceneInfo & {id: Id}

/**
 * Parses the scene lists of a response, dropping scenes that are invalid or belong to another home. Throws if a list
 * is neither missing nor an array, or if all scenes were dropped, so that the user sees an error, not an empty list.
 */
export function parseFamilyScenes<Lists extends unknown[]>(
  familyId: string,
  ...lists: Lists
): {[List in keyof Lists]: ListedScene[]} {
  const read = lists.map(list =>
    toRecords(list)
      .map(parseScene)
      .filter((scene): scene is ListedScene => {
        const {id, familyId: owner} = scene
        return parseString(id) !== '' && isSameId(owner ?? familyId, familyId)
      }),
  )
  const entries = lists.map(list => list ?? [])
  if (!entries.every(Array.isArray) || (entries.flat().length > 0 && read.flat().length === 0))
    throw new Error('The response has no valid scenes')
  return read as {[List in keyof Lists]: ListedScene[]}
}
