import {setEdition} from '@app/workbench/test/setEdition'
import {expect, test} from 'vitest'
import {buildMapLaunchParams, parseHomePlace} from './places'
import {emptyPlace} from './weatherDraft'

const coordinates = {latitude: 52.5, longitude: 13.4}

test.each([
  ['an address without coordinates', {address: '1 High Street'}, {...emptyPlace, address: '1 High Street'}],
  ['coordinates without an address', coordinates, {...emptyPlace, ...coordinates}],
  [
    'no coordinates if one of them is 0, which counts as unknown',
    {latitude: 0, longitude: 9, address: 'Pier'},
    {...emptyPlace, address: 'Pier'},
  ],
])("takes over the home's location: %s", (_location, familyLocation, place) => {
  expect(parseHomePlace({familyLocation})).toEqual(place)
})

const place = {...emptyPlace, ...coordinates}
const provinceAndCity = {provinceName: 'Woodland', cityName: 'Mapleton'}

test.each([
  ['city and district', {...provinceAndCity, district: 'Harbor'}, 'MapletonHarbor'],
  ['province and city if the district is unknown', provinceAndCity, 'WoodlandMapleton'],
])("in the mainland edition, names the home's location by its %s", (_names, names, address) => {
  setEdition({region: 'mainland'})
  expect(parseHomePlace({familyLocation: {...coordinates, ...names}})).toEqual({...place, address})
})

test('in the mainland edition, ignores a location without coordinates', () => {
  setEdition({region: 'mainland'})
  expect(parseHomePlace({familyLocation: provinceAndCity})).toEqual(emptyPlace)
})

const mapParams =
  '{"type":"RN","moduleKey":"DIRududor-WeatherManager","familyId":"f1","longitude":13.4,"latitude":52.5}'

test('opens the map with the known coordinates of the place', () => {
  expect(buildMapLaunchParams('f1', place)).toEqual({mk: 'Map', mn: 'MapPage', ext: mapParams})
})

test('encodes the parameters twice for the map of the mainland edition, which expects that', () => {
  setEdition({region: 'mainland'})
  const ext = JSON.stringify(mapParams)
  expect(buildMapLaunchParams('f1', place)).toEqual({mk: 'DUZaz', mn: 'MapPositionPage', ext})
})
