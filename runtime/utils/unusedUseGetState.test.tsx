import {act, renderHook} from '@testing-library/react'
import {expect, test} from 'vitest'
import {useGetState} from './unusedUseGetState'

test('applies two updates made before a render, and the getter returns each immediately', () => {
  const {result} = renderHook(() => useGetState(() => ['a']))
  const [, set, get] = result.current
  act(() => {
    set(list => [...list, 'b'])
    expect(get()).toEqual(['a', 'b'])
    set(list => [...list, 'c'])
  })
  expect(result.current).toEqual([['a', 'b', 'c'], set, get])
})
