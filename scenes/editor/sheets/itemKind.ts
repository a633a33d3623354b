import type {PickerParams, RouteName, SceneTarget} from '../../core/routes'
import {WeatherUse} from '../../core/weatherUse'

/** Type of condition or action with a screen that creates it. */
export type ScreenKind = SceneTarget<
  | 'SelectDevice'
  | 'TimingSchedule'
  | 'Weather'
  | 'ManualExecScene'
  | 'AutoExecScene'
  | 'DNDMode'
  | 'FamilyMode'
  | 'EditScene'
>

/**
 * Arriving at or leaving a place. There is no screen for it, because the user chooses the place in the host app, so
 * `route` is the type of the condition instead.
 */
type GeofenceKind = {route: 'GEOINTO' | 'GEOOUTOF'; params?: undefined}

/** Type of condition or action that can be added. */
export type ItemKind = ScreenKind | GeofenceKind

export const isGeofenceKind = (kind: ItemKind): kind is GeofenceKind =>
  kind.route === 'GEOINTO' || kind.route === 'GEOOUTOF'

/** Whether a route is one of the two screens for weather conditions: the menu of their kinds, and the editor of one. */
export const isWeatherScreen = (route: RouteName): boolean => route === 'Weather' || route === 'WeatherManager'

/** Returns the screen for creating this kind of item. `request` names the screen that gets the new item. */
export function getCreationScreen({route, params}: ScreenKind, request: PickerParams): SceneTarget {
  // Don't pass the other fields of `request`, because the weather screens' `smartType` is a kind of weather.
  if (route === 'Weather') return {route, params: {type: WeatherUse.Trigger, from: request.from, ...params}}
  return {route, params: {...params, ...request}} as SceneTarget
}
