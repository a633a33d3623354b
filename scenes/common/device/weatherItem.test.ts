import {edition} from '@app/runtime/edition/edition'
import {afterEach, expect, test} from 'vitest'
import {weatherItem} from './weatherItem'

afterEach(() => {
  edition.region = 'oversea'
})

const answer = {type: 1, familyId: 'f1', showtitle: 'Humidity', showcontent: '>50％', icon: ''} as const

test.each([
  ['oversea', '{"rule":"gt","gspType":"GCJ02","smartType":2}', '{"rule":"gt","smartType":2,"gspType":"wgs84"}'],
  ['mainland', {rule: 'gt'}, '{"rule":"gt","gspType":"GCJ02"}'],
] as const)('%s: sets the coordinate system of the edition', (region, cond, expected) => {
  edition.region = region
  expect(weatherItem({...answer, cond: cond as string})).toEqual({
    showTitle: 'Humidity',
    showContent: '>50％',
    icon: '',
    properties: {type: 1, cond: expected},
    entityType: 'WEATHER',
  })
})
