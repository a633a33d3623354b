import type {Request, SceneTarget} from '../../core/routes'

/**
 * A type of condition or action that can be added: either the screen that creates it, or a geofence trigger, whose
 * location is chosen in the host app.
 */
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

/** Returns the screen that creates a new item, with params that name the requesting screen and the scene. */
export function screenOfKind({route, params}: Exclude<ItemKind, Place>, request: Request): SceneTarget {
  if (route === 'Weather') return {route, params: {type: 1, from: request.from, ...params}}
  // All other screens take the request's fields in addition to their own params.
  return {route, params: {...params, ...request}} as SceneTarget
}
