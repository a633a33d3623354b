import {isSameId} from '@app/runtime/parse/isSameId'
import type {HomeSortItem} from '../core/services/sceneServices'
import type {Id, SceneInfo} from '../core/types'

/** Possible entry on the host app's homepage: a scene, the home mode ("armed") or a recommended scene ("recommend"). */
export interface HomepageEntry extends Pick<SceneInfo, 'name' | 'picture' | 'showHomepage' | 'actionList'> {
  id: Id
  smartType: string
  /** Position on the homepage. */
  sort?: number
}

export const MAX_HOMEPAGE_SCENES = 6

/** Returns the scenes on the homepage, in display order. */
export const getHomepageScenes = (scenes: readonly HomepageEntry[]): HomepageEntry[] =>
  scenes.filter(({showHomepage}) => showHomepage).sort((a, b) => getPosition(a) - getPosition(b))

const getPosition = ({sort}: HomepageEntry) => Number(sort) || 0

/** Returns the scenes without the given ones, in the same order. */
export const excludeScenes = (scenes: readonly HomepageEntry[], excluded: readonly HomepageEntry[]): HomepageEntry[] =>
  scenes.filter(({id}) => !excluded.some(one => isSameId(one.id, id)))

/** Converts the sorted entries to the format in which the server saves them. */
export const toSortItems = (order: readonly HomepageEntry[], withNames: boolean): HomeSortItem[] =>
  order.map(({id, smartType, name}, index) => {
    const item = {id, sort: index + 1, smartType}
    return withNames ? {...item, name} : item
  })
