import {expect, test} from 'vitest'
import {getSecondThingModalRef, type ThingModel} from './thingModel'

test('a field inside a property is found, and a missing one is told', () => {
  const light: ThingModel = {
    properties: [
      {identifier: 'light', dataType: {specs: [{identifier: 'on', ref: '7'}]}},
      {identifier: 'mode', dataType: {specs: {ref: '9'}}},
    ],
  }
  expect(getSecondThingModalRef(light, 'light', 'on')).toBe('7')
  expect(getSecondThingModalRef(light, 'mode', 'any')).toBe('9')
  expect(() => getSecondThingModalRef(light, 'light', 'off')).toThrow('secondIdentifier error')
})
