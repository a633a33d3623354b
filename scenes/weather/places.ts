import {isMainland} from '@app/runtime/edition/edition'
import {parseString} from '@app/runtime/parse/fields'
import type {DeviceNotice, Place} from '../core/messages'
import type {FamilyBaseInfo} from '../core/services/homeServices'
import {emptyPlace, type WeatherPlace} from './weatherDraft'

export const MODULE_KEY = 'DIRududor-WeatherManager'

type Coordinates = {[K in Exclude<keyof WeatherPlace, 'address'>]?: number | string | null}

const toCoordinates = ({latitude, longitude, latitudeDelta, longitudeDelta}: Coordinates) => ({
  latitude: latitude ?? '',
  longitude: longitude ?? '',
  latitudeDelta: latitudeDelta ?? '',
  longitudeDelta: longitudeDelta ?? '',
})

const formatPlaceName = (province?: string, city?: string, district?: string): string =>
  [city && district ? '' : province, city, district].filter(Boolean).join('')

/** Returns the location of a home. Unknown fields are empty strings. */
export function parseHomePlace({familyLocation}: FamilyBaseInfo = {}): WeatherPlace {
  const home = familyLocation ?? {}
  const coordinates = Number(home.latitude) && Number(home.longitude) ? toCoordinates(home) : undefined
  if (!isMainland()) return {...emptyPlace, ...coordinates, address: parseString(home.address)}
  return coordinates
    ? {...coordinates, address: formatPlaceName(home.provinceName, home.cityName, home.district)}
    : emptyPlace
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
  const coordinates = Object.entries({longitude, latitude, latitudeDelta, longitudeDelta}).filter(
    ([, value]) => value !== '',
  )
  const ext = JSON.stringify({type: 'RN', moduleKey: MODULE_KEY, familyId, ...Object.fromEntries(coordinates)})
  // The map of the mainland edition expects `ext` encoded as JSON twice.
  return isMainland() ? {mk: 'DUZaz', mn: 'MapPositionPage', ext: JSON.stringify(ext)} : {mk: 'Map', mn: 'MapPage', ext}
}
