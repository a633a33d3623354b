import {expect, test} from 'vitest'
import {getSecondThingModalRef, type ThingModel} from './unusedThingModel'

const light: ThingModel = {
  properties: [
    {identifier: 'state', dataType: {specs: [{identifier: 'on', ref: '7'}]}},
    {identifier: 'mode', dataType: {specs: {ref: '9'}}},
  ],
}

test('finds a field of a property by name', () => {
  expect(getSecondThingModalRef(light, 'state', 'on')).toBe('7')
})

test('ignores the name if the property has only one field', () => {
  expect(getSecondThingModalRef(light, 'mode', 'any')).toBe('9')
})

test('throws if the field is missing', () => {
  expect(() => getSecondThingModalRef(light, 'state', 'off')).toThrow('secondIdentifier error')
})
