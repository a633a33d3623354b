import {act, renderHook} from '@testing-library/react'
import {expect, test} from 'vitest'
import {usePriceFontSize} from './usePriceSizes'

test('resets the shrunken price size after the screen is rotated or folded', () => {
  const {result, rerender} = renderHook(usePriceFontSize, {initialProps: 37})
  act(() => result.current.setSize(30))
  rerender(37)
  expect(result.current.size).toBe(30)
  rerender(21)
  expect(result.current.size).toBe(21)
})
