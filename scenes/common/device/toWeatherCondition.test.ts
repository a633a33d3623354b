import {setEdition} from '@app/workbench/test/setEdition'
import {expect, test} from 'vitest'
import {toWeatherCondition} from './toWeatherCondition'

const humidity = {
  type: 1,
  familyId: 'f1',
  showtitle: 'Humidity',
  showcontent: '>50%',
  icon: '',
  cond: '{"rule":"gt"}',
} as const

test.each([
  ['oversea', 'wgs84'],
  ['mainland', 'GCJ02'],
] as const)('adds the coordinate system of the %s edition', (region, gspType) => {
  setEdition({region})
  expect(toWeatherCondition(humidity)).toEqual({
    showTitle: 'Humidity',
    showContent: '>50%',
    icon: '',
    properties: {type: 1, cond: `{"rule":"gt","gspType":"${gspType}"}`},
    entityType: 'WEATHER',
  })
})

test('in the international edition, replaces the coordinate system of the mainland edition', () => {
  setEdition({region: 'oversea'})
  const {properties} = toWeatherCondition({...humidity, cond: '{"rule":"gt","gspType":"GCJ02","smartType":2}'})
  expect(properties.cond).toBe('{"rule":"gt","smartType":2,"gspType":"wgs84"}')
})

test('accepts an object, as other containers send it', () => {
  const {properties} = toWeatherCondition({...humidity, cond: {rule: 'gt'}})
  expect(properties.cond).toBe('{"rule":"gt","gspType":"wgs84"}')
})
