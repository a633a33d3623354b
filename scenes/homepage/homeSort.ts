import {sameId} from '@app/runtime/read/sameId'
import type {HomeSortItem} from '../core/services/sceneServices'
import type {Id, SceneInfo} from '../core/types'

/** What may stand on the app's homepage: a scene, the home mode ("armed") or a recommended scene ("recommend"). */
export interface HomeEntry extends Pick<SceneInfo, 'name' | 'picture' | 'showHomepage' | 'actionList'> {
  id: Id
  smartType: string
  /** Its place there. */
  sort?: number
}

/** How many scenes the homepage has room for. */
export const MOST_ON_HOMEPAGE = 6

/** The scenes on the homepage, in its order. */
export const onHomepage = (scenes: readonly HomeEntry[]): HomeEntry[] =>
  scenes.filter(({showHomepage}) => showHomepage).sort((a, b) => placeOf(a) - placeOf(b))

const placeOf = ({sort}: HomeEntry) => Number(sort) || 0

/** The scenes that aren't among the chosen ones, as the server orders them. */
export const without = (scenes: readonly HomeEntry[], chosen: readonly HomeEntry[]): HomeEntry[] =>
  scenes.filter(({id}) => !chosen.some(one => sameId(one.id, id)))

/** The order as it is saved. */
export const homeSort = (order: readonly HomeEntry[], withNames: boolean): HomeSortItem[] =>
  order.map(({id, smartType, name}, index) => ({id, sort: index + 1, smartType, ...(withNames && {name})}))
