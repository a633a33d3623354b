import type {PickerParams, SceneTarget} from '../../core/routes'

/**
 * Type of condition or action that can be added, with the screen that creates it. A geofence has no screen, because its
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

type GeofenceKind = Extract<ItemKind, {route: 'GEOINTO' | 'GEOOUTOF'}>

export const isGeofenceKind = (kind: ItemKind): kind is GeofenceKind =>
  kind.route === 'GEOINTO' || kind.route === 'GEOOUTOF'

/** Returns the screen for creating this kind of item. `request` names the screen that gets the new item. */
export function getCreationScreen(
  {route, params}: Exclude<ItemKind, GeofenceKind>,
  request: PickerParams,
): SceneTarget {
  if (route === 'Weather') return {route, params: {type: 1, from: request.from, ...params}}
  // All other screens take the fields of `request` as well as their own params.
  return {route, params: {...params, ...request}} as SceneTarget
}
