import {act, renderHook} from '@testing-library/react'
import {expect, test} from 'vitest'
import {type PickData, usePickedPath} from './usePickedPath'

const items = (values: string) => [...values].map(value => ({label: value, value}))

test.each<[string, PickData, string]>([
  ['a tree goes back to its first row', items('ab').map(item => ({...item, children: items('xyz')})), 'b x'],
  ['columns of their own stay as they are', [items('ab'), items('xyz')], 'b z'],
])('behind a new choice, %s', (_case, data, chosen) => {
  const {result} = renderHook(() => usePickedPath(data, ['a', 'y'], 2))
  const labels = () => result.current.result.map(({label}) => label).join(' ')
  expect(labels()).toBe('a y')
  // Two wheels that come to rest before the page is drawn again.
  act(() => {
    result.current.pick(1, 2)
    result.current.pick(0, 1)
  })
  expect(labels()).toBe(chosen)
})
