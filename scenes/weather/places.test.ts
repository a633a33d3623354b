import type {Edition} from '@app/runtime/edition/edition'
import {setEdition} from '@app/workbench/test/setEdition'
import {expect, test} from 'vitest'
import {buildMapLaunchParams, parseHomePlace} from './places'
import {emptyPlace} from './weatherDraft'

const spot = {latitude: 52.5, longitude: 13.4}
const names = {provinceName: 'Woodland', cityName: 'Mapleton'}

test.each<[string, Edition['region'], object, object]>([
  ['an address without coordinates', 'oversea', {address: '1 High Street'}, {address: '1 High Street', latitude: ''}],
  ['coordinates without an address', 'oversea', spot, {...spot, address: ''}],
  [
    'a latitude of 0, which means no coordinates',
    'oversea',
    {address: 'Pier', latitude: 0, longitude: 9},
    {address: 'Pier', longitude: ''},
  ],
  ['city and district', 'mainland', {...spot, ...names, district: 'Harbor'}, {...spot, address: 'MapletonHarbor'}],
  ['province and city', 'mainland', {...spot, ...names}, {address: 'WoodlandMapleton'}],
  ['a province and city but no coordinates', 'mainland', names, emptyPlace],
])('reads the location of a home with %s (%s)', (_case, region, familyLocation, expected) => {
  setEdition({region})
  expect(parseHomePlace({familyLocation})).toMatchObject(expected)
})

test('opens the map with the known coordinates of the place', () => {
  const ext = '{"type":"RN","moduleKey":"DIRududor-WeatherManager","familyId":"f1","longitude":13.4,"latitude":52.5}'
  const place = {...emptyPlace, ...spot}
  expect(buildMapLaunchParams('f1', place)).toEqual({mk: 'Map', mn: 'MapPage', ext})
  setEdition({region: 'mainland'})
  expect(buildMapLaunchParams('f1', place)).toEqual({mk: 'DUZaz', mn: 'MapPositionPage', ext: JSON.stringify(ext)})
})
