import type {Request, SceneTarget} from '../../core/routes'

/** What can be added: the screen that makes it, or a place, which the host chooses. */
export type ItemKind =
  | SceneTarget<
      | 'SelectDevice'
      | 'TimingSchedule'
      | 'Weather'
      | 'ManualExecScene'
      | 'AutoExecScene'
      | 'DNDMode'
      | 'FamilyMode'
      | 'EditScene'
    >
  | {route: 'GEOINTO' | 'GEOOUTOF'; params?: undefined}

type Place = Extract<ItemKind, {route: 'GEOINTO' | 'GEOOUTOF'}>

export const isPlace = (kind: ItemKind): kind is Place => kind.route === 'GEOINTO' || kind.route === 'GEOOUTOF'

/** The screen that makes a new item, told who wants it and for which scene. */
export function screenOfKind({route, params}: Exclude<ItemKind, Place>, request: Request): SceneTarget {
  if (route === 'Weather') return {route, params: {type: 1, from: request.from, ...params}}
  // All others take the request beside parameters of their own.
  return {route, params: {...params, ...request}} as SceneTarget
}
