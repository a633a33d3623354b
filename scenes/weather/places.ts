import {isMainland} from '@app/runtime/edition/edition'
import {parseString} from '@app/runtime/parse/fields'
import type {DeviceNotice, Place} from '../core/messages'
import type {FamilyBaseInfo} from '../core/services/homeServices'
import {emptyPlace, type WeatherPlace} from './weatherDraft'

export const MODULE_KEY = 'DIRududor-WeatherManager'

interface Coordinates {
  latitude?: number | string | null
  longitude?: number | string | null
  latitudeDelta?: number | string | null
  longitudeDelta?: number | string | null
}

const toCoordinates = ({latitude, longitude, latitudeDelta, longitudeDelta}: Coordinates) => ({
  latitude: latitude ?? '',
  longitude: longitude ?? '',
  latitudeDelta: latitudeDelta ?? '',
  longitudeDelta: longitudeDelta ?? '',
})

/** Joins the names of a place. The province is only needed if the city or the district is unknown. */
function formatPlaceName(province?: string, city?: string, district?: string): string {
  const names = city && district ? [city, district] : [province, city, district]
  return names.filter(Boolean).join('')
}

/** Returns the location of a home. Unknown fields are empty strings. */
export function parseHomePlace({familyLocation}: FamilyBaseInfo = {}): WeatherPlace {
  const home = familyLocation ?? {}
  const hasCoordinates = Boolean(Number(home.latitude) && Number(home.longitude))
  const coordinates = toCoordinates(hasCoordinates ? home : {})
  if (!isMainland()) return {...coordinates, address: parseString(home.address)}
  if (!hasCoordinates) return emptyPlace
  return {...coordinates, address: formatPlaceName(home.provinceName, home.cityName, home.district)}
}

/**
 * Converts the place that the user picked on the mainland edition's map. The map doesn't report the size of its visible
 * region.
 */
export function parseMainlandPlace(answer: Extract<DeviceNotice, {messageType: 'map'}>['data']): Partial<WeatherPlace> {
  const {latitude, longitude} = toCoordinates(answer)
  return {latitude, longitude, address: formatPlaceName(answer.province, answer.city, answer.district)}
}

export const parseInternationalPlace = (location: Partial<Place> = {}): WeatherPlace => ({
  ...toCoordinates(location),
  address: location.address ?? '',
})

/** Builds the launch parameters that open the host's map at a place. */
export function buildMapLaunchParams(familyId: string, place: WeatherPlace) {
  const {longitude, latitude, latitudeDelta, longitudeDelta} = place
  const coordinates = dropEmptyFields({longitude, latitude, latitudeDelta, longitudeDelta})
  const ext = JSON.stringify({type: 'RN', moduleKey: MODULE_KEY, familyId, ...coordinates})
  if (!isMainland()) return {mk: 'Map', mn: 'MapPage', ext}
  // The map of the mainland edition expects `ext` encoded as JSON twice.
  return {mk: 'DUZaz', mn: 'MapPositionPage', ext: JSON.stringify(ext)}
}

const dropEmptyFields = (fields: object): object =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== ''))
