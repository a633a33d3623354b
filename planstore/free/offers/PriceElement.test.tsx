import {act, renderHook} from '@testing-library/react'
import {expect, test} from 'vitest'
import {usePriceSize} from './PriceElement'

test('prices that shrank to fit begin anew at the size of a screen that was turned or folded', () => {
  const {result, rerender} = renderHook(usePriceSize, {initialProps: 37})
  act(() => result.current.setSize(30))
  rerender(37)
  expect(result.current.size).toBe(30)
  rerender(21)
  expect(result.current.size).toBe(21)
})
