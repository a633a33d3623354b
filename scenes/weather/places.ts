import {isMainland} from '@app/runtime/edition/edition'
import {text} from '@app/runtime/read/fields'
import type {DeviceNotice, Place} from '../core/messages'
import type {FamilyBaseInfo} from '../core/services/homeServices'
import {nowhere, type WeatherPlace} from './weatherDraft'

export const MODULE_KEY = 'DIRududor-WeatherManager'

type Spot = {[K in Exclude<keyof WeatherPlace, 'address'>]?: number | string | null}

const spotOf = ({latitude, longitude, latitudeDelta, longitudeDelta}: Spot) => ({
  latitude: latitude ?? '',
  longitude: longitude ?? '',
  latitudeDelta: latitudeDelta ?? '',
  longitudeDelta: longitudeDelta ?? '',
})

const placeName = (province?: string, city?: string, district?: string): string =>
  [city && district ? '' : province, city, district].filter(Boolean).join('')

/** Returns the location of a home. Unknown fields are empty strings. */
export function homePlace({familyLocation}: FamilyBaseInfo = {}): WeatherPlace {
  const home = familyLocation ?? {}
  const spot = Number(home.latitude) && Number(home.longitude) ? spotOf(home) : undefined
  if (!isMainland()) return {...nowhere, ...spot, address: text(home.address)}
  return spot ? {...spot, address: placeName(home.provinceName, home.cityName, home.district)} : nowhere
}

/** Converts the response of the mainland edition's map, which doesn't include the visible region. */
export function mainlandPlace(answer: Extract<DeviceNotice, {messageType: 'map'}>['data']): Partial<WeatherPlace> {
  const {latitude, longitude} = spotOf(answer)
  return {latitude, longitude, address: placeName(answer.province, answer.city, answer.district)}
}

export const overseasPlace = (location: Partial<Place> = {}): WeatherPlace => ({
  ...spotOf(location),
  address: location.address ?? '',
})

/** Builds the launch parameters that open the host's map at a place. */
export function mapLaunch(familyId: string, place: WeatherPlace) {
  const {longitude, latitude, latitudeDelta, longitudeDelta} = place
  const spot = Object.entries({longitude, latitude, latitudeDelta, longitudeDelta}).filter(([, value]) => value !== '')
  const ext = JSON.stringify({type: 'RN', moduleKey: MODULE_KEY, familyId, ...Object.fromEntries(spot)})
  // The map of the mainland edition expects `ext` encoded as JSON twice.
  return isMainland() ? {mk: 'DUZaz', mn: 'MapPositionPage', ext: JSON.stringify(ext)} : {mk: 'Map', mn: 'MapPage', ext}
}
