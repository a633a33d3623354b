import {updateGeofence} from './bridge'

/**
 * Lets the user choose the place of a geofence in the host app. Returns undefined if they go back without choosing one.
 */
export async function choosePlace(geofence: {entityType: string}): Promise<Record<string, unknown> | undefined> {
  // Some host apps then reject the call, and others return an empty object.
  const place = await updateGeofence(geofence).catch(() => undefined)
  const hasPlace = Boolean(place?.address || place?.latitude)
  return hasPlace ? place : undefined
}
