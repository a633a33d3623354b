import {act, renderHook} from '@testing-library/react'
import {expect, test} from 'vitest'
import {type PickData, usePickerSelection} from './usePickerSelection'

const items = (values: string) => [...values].map(value => ({label: value, value}))

test.each<[string, PickData, string]>([
  ['a tree resets the next column', items('ab').map(item => ({...item, children: items('xyz')})), 'b x'],
  ['independent columns keep their selection', [items('ab'), items('xyz')], 'b z'],
])('after a change in an earlier column, %s', (_case, data, chosen) => {
  const {result} = renderHook(() => usePickerSelection(data, ['a', 'y'], 2))
  const labels = () => result.current.result.map(({label}) => label).join(' ')
  expect(labels()).toBe('a y')
  // Two wheels stop before the component rerenders.
  act(() => {
    result.current.pick(1, 2)
    result.current.pick(0, 1)
  })
  expect(labels()).toBe(chosen)
})
