import {isMainland} from '@app/runtime/edition'
import type {DeviceNotice, Place} from '../core/messages'
import type {FamilyBaseInfo} from '../core/services/homeServices'
import {nowhere, type WeatherPlace} from './weatherDraft'

export const MODULE_KEY = 'DIRududor-WeatherManager'

/** Where a family lives, as far as it is known. */
export function homePlace({familyLocation}: FamilyBaseInfo = {}): WeatherPlace {
  const {address = '', latitude, longitude, latitudeDelta, longitudeDelta} = familyLocation ?? {}
  const spot =
    Number(latitude) && Number(longitude)
      ? {
          latitude: latitude ?? '',
          longitude: longitude ?? '',
          latitudeDelta: latitudeDelta ?? '',
          longitudeDelta: longitudeDelta ?? '',
        }
      : undefined
  if (!isMainland()) return {...nowhere, ...spot, address}
  const {provinceName, cityName, district} = familyLocation ?? {}
  return spot ? {...spot, address: placeName(provinceName, cityName, district)} : nowhere
}

const placeName = (province = '', city = '', district = '') => (city && district ? '' : province) + city + district

/** What the mainland edition's map answers. It tells nothing of the part of the map that showed. */
export const mainlandPlace = ({
  province,
  city,
  district,
  latitude,
  longitude,
}: Extract<DeviceNotice, {messageType: 'map'}>['data']): Partial<WeatherPlace> => ({
  address: placeName(province, city, district),
  latitude: latitude ?? '',
  longitude: longitude ?? '',
})

export const overseasPlace = (location: Partial<Place> = {}): WeatherPlace => {
  const {address, latitude, longitude, latitudeDelta, longitudeDelta} = {...nowhere, ...location}
  return {address, latitude, longitude, latitudeDelta, longitudeDelta}
}

/** How the host's map is opened at a place. */
export function mapLaunch(familyId: string, place: WeatherPlace) {
  const {longitude, latitude, latitudeDelta, longitudeDelta} = place
  const spot = Object.entries({longitude, latitude, latitudeDelta, longitudeDelta}).filter(([, value]) => value !== '')
  const ext = JSON.stringify({type: 'RN', moduleKey: MODULE_KEY, familyId, ...Object.fromEntries(spot)})
  // The mainland edition's map takes its parameters as a JSON text in JSON.
  return isMainland() ? {mk: 'DUZaz', mn: 'MapPositionPage', ext: JSON.stringify(ext)} : {mk: 'Map', mn: 'MapPage', ext}
}
