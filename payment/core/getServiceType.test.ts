import {expect, test} from 'vitest'
import {getServiceType} from './getServiceType'

test.each([
  ['by its goods type', {goodTypeId: '7'}, 'ZoravEzav'],
  ['by its charge type', {chargeType: 'petCareStrategy'}, 'Pet Care'],
  ['with the goods type `null`, which counts as 0', {goodTypeId: null, chargeType: 'petCareStrategy'}, 'VIP'],
  ['by the name that the caller knows', {chargeType: 'storageStrategy', serviceType: 'Cloud'}, 'Cloud'],
  ['of an unknown type', {chargeType: 'other'}, 'unkown'],
  ['with the goods type 0, which counts as missing', {goodTypeId: 0}, 'unkown'],
  ['of the mainland edition', {goodTypeId: 4, environment: 'mainland'}, 'unkown'],
])('reports a service %s', (_case, service, name) => {
  expect(getServiceType({environment: 'oversea', ...service})).toBe(name)
})
