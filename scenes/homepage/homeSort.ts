import {sameId} from '@app/runtime/read/sameId'
import type {HomeSortItem} from '../core/services/sceneServices'
import type {Id, SceneInfo} from '../core/types'

/** Possible entry on the host app's homepage: a scene, the home mode ("armed") or a recommended scene ("recommend"). */
export interface HomeEntry extends Pick<SceneInfo, 'name' | 'picture' | 'showHomepage' | 'actionList'> {
  id: Id
  smartType: string
  /** Position on the homepage. */
  sort?: number
}

/** Maximum number of scenes on the homepage. */
export const MOST_ON_HOMEPAGE = 6

/** Returns the scenes on the homepage, in their order there. */
export const onHomepage = (scenes: readonly HomeEntry[]): HomeEntry[] =>
  scenes.filter(({showHomepage}) => showHomepage).sort((a, b) => placeOf(a) - placeOf(b))

const placeOf = ({sort}: HomeEntry) => Number(sort) || 0

/** Returns the scenes that aren't in `chosen`, in the server's order. */
export const without = (scenes: readonly HomeEntry[], chosen: readonly HomeEntry[]): HomeEntry[] =>
  scenes.filter(({id}) => !chosen.some(one => sameId(one.id, id)))

/** Converts the order to the list that the server saves. */
export const homeSort = (order: readonly HomeEntry[], withNames: boolean): HomeSortItem[] =>
  order.map(({id, smartType, name}, index) => ({id, sort: index + 1, smartType, ...(withNames && {name})}))
