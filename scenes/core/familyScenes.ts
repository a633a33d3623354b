import {sameId} from '@app/runtime/sameId'
import {readScene} from './readScene'
import type {Id, SceneInfo} from './types'

export type ListedScene = SceneInfo & {id: Id}

/**
 * The scenes in the lists of a reply, without what can't be read or belongs to another family. Throws when there is nothing
 * else: such a reply is of no use.
 */
export function familyScenes<Lists extends unknown[]>(
  familyId: string,
  ...lists: Lists
): {[List in keyof Lists]: ListedScene[]} {
  const given = lists.map(recordsOf)
  const read = given.map(records =>
    records.map(readScene).filter((scene): scene is ListedScene => {
      const {id, familyId: owner} = scene
      return id !== undefined && sameId(owner ?? familyId, familyId)
    }),
  )
  if (given.flat().length > 0 && read.flat().length === 0) throw new Error('None of the scenes can be shown')
  return read as {[List in keyof Lists]: ListedScene[]}
}

function recordsOf(list: unknown): unknown[] {
  if (list === undefined || list === null) return []
  if (!Array.isArray(list)) throw new Error('The reply has no list of scenes')
  return list
}
