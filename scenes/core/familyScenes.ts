import {text} from '@app/runtime/read/fields'
import {recordsOf} from '@app/runtime/read/recordsOf'
import {sameId} from '@app/runtime/read/sameId'
import {readScene} from './readScene'
import type {Id, SceneInfo} from './types'

export type ListedScene = SceneInfo & {id: Id}

/**
 * Parses the scene lists of a response, dropping scenes that are invalid or belong to another home. Throws if a list
 * isn't an array or if every scene had to be dropped, as such a response is unusable.
 */
export function familyScenes<Lists extends unknown[]>(
  familyId: string,
  ...lists: Lists
): {[List in keyof Lists]: ListedScene[]} {
  const read = lists.map(list =>
    recordsOf(list)
      .map(readScene)
      .filter((scene): scene is ListedScene => {
        const {id, familyId: owner} = scene
        return text(id) !== '' && sameId(owner ?? familyId, familyId)
      }),
  )
  const entries = lists.map(list => list ?? [])
  if (!entries.every(Array.isArray) || (entries.flat().length > 0 && read.flat().length === 0))
    throw new Error('None of the scenes can be shown')
  return read as {[List in keyof Lists]: ListedScene[]}
}
