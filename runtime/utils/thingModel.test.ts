import {expect, test} from 'vitest'
import {getSecondThingModalRef, type ThingModel} from './thingModel'

test("finds a nested field and throws if it's missing", () => {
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
