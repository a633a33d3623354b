import {expect, test} from 'vitest'
import {getPickerSelection} from './getPickerSelection'

const countries = [
  {
    label: 'Italy',
    value: 'IT',
    children: [
      {label: 'Rome', value: 'rome'},
      {label: 'Milan', value: 'milan'},
    ],
  },
  {label: 'Japan', value: 'JP', children: [{label: 'Tokyo', value: 'tokyo'}]},
]

test('finds the rows of the wanted values', () => {
  expect(getPickerSelection(countries, ['IT', 'milan'])).toMatchObject({rows: [0, 1], values: ['IT', 'milan']})
})

test('selects the first row of a column that lacks the wanted value', () => {
  expect(getPickerSelection(countries, ['IT', 'tokyo'])).toMatchObject({rows: [0, 0], values: ['IT', 'rome']})
})

test('selects a row in each of several independent columns', () => {
  const columns = [countries, countries]
  expect(getPickerSelection(columns, ['JP', 'IT'])).toMatchObject({rows: [1, 0], values: ['JP', 'IT']})
})
