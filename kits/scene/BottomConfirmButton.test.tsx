import {createScreen} from '@app/workbench/test/createScreen'
import {fireEvent, render, screen} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {BottomConfirmButton} from './BottomConfirmButton'

test.each([
  ['calls `onPress`', {props: {}, calls: 1}],
  ['ignores a tap when it is disabled', {props: {disabled: true}, calls: 0}],
  // The handler can then tell the user what is missing.
  ['calls `onPress` in the scene editor even when disabled', {props: {disabled: true, fromEditScene: true}, calls: 1}],
])('%s', (_case, {props, calls}) => {
  const onPress = vi.fn()
  render(<BottomConfirmButton btnTxt="Save" onPress={onPress} {...props} />, {wrapper: createScreen().wrapper})
  fireEvent.click(screen.getByRole('button', {name: 'Save'}))
  expect(onPress).toHaveBeenCalledTimes(calls)
})
