import {act, renderHook} from '@testing-library/react'
import {expect, test} from 'vitest'
import {usePriceFontSize} from './usePriceSizes'

const SIZE_ON_WIDE_SCREEN = 37
const SHRUNKEN_SIZE = 30
const SIZE_ON_NARROW_SCREEN = 21

function shrinkOnWideScreen() {
  const hook = renderHook(usePriceFontSize, {initialProps: SIZE_ON_WIDE_SCREEN})
  act(() => hook.result.current.setSize(SHRUNKEN_SIZE))
  return hook
}

test('keeps the shrunken price size while the screen has the same width', () => {
  const {result, rerender} = shrinkOnWideScreen()
  rerender(SIZE_ON_WIDE_SCREEN)
  expect(result.current.size).toBe(SHRUNKEN_SIZE)
})

test('resets the shrunken price size after the screen is rotated or folded', () => {
  const {result, rerender} = shrinkOnWideScreen()
  rerender(SIZE_ON_NARROW_SCREEN)
  expect(result.current.size).toBe(SIZE_ON_NARROW_SCREEN)
})
