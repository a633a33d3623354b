import {setEdition} from '@app/workbench/test/setEdition'
import {expect, test} from 'vitest'
import {toWeatherCondition} from './toWeatherCondition'

const answer = {type: 1, familyId: 'f1', showtitle: 'Humidity', showcontent: '>50％', icon: ''} as const

test.each([
  ['oversea', '{"rule":"gt","gspType":"GCJ02","smartType":2}', '{"rule":"gt","smartType":2,"gspType":"wgs84"}'],
  ['mainland', {rule: 'gt'}, '{"rule":"gt","gspType":"GCJ02"}'],
] as const)('sets the coordinate system of the %s edition', (region, cond, expected) => {
  setEdition({region})
  expect(toWeatherCondition({...answer, cond: cond as string})).toEqual({
    showTitle: 'Humidity',
    showContent: '>50％',
    icon: '',
    properties: {type: 1, cond: expected},
    entityType: 'WEATHER',
  })
})
