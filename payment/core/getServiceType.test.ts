import {expect, test} from 'vitest'
import {getServiceType} from './getServiceType'

/** Misspelled, as analytics expects it. */
const UNKNOWN = 'unkown'

test.each([
  ['by its goods type', {goodTypeId: '7'}, 'ZoravEzav'],
  ['by its charge type', {chargeType: 'petCareStrategy'}, 'Pet Care'],
  [
    // Along with a charge type, `null` counts as the goods type 0, which analytics also calls "VIP".
    'with the goods type `null` as VIP, although its charge type is pet care',
    {goodTypeId: null, chargeType: 'petCareStrategy'},
    'VIP',
  ],
  ['by the name that the caller knows', {chargeType: 'storageStrategy', serviceType: 'Cloud'}, 'Cloud'],
  ['of an unknown type', {chargeType: 'other'}, UNKNOWN],
  ['with the goods type 0 and no charge type as unknown', {goodTypeId: 0}, UNKNOWN],
  ['of the mainland edition as unknown', {goodTypeId: 4, environment: 'mainland'}, UNKNOWN],
])('reports a service %s', (_case, service, name) => {
  expect(getServiceType({environment: 'oversea', ...service})).toBe(name)
})
