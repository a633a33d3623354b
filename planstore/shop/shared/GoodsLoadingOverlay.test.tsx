/*
 * Follows the spinner as its simulated screen loses and regains focus. `getByRole` throws if
 * nothing matches, so those calls are assertions by themselves.
 */
import {createScreen} from '@app/workbench/test/createScreen'
import {render, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {GoodsLoadingOverlay} from './GoodsLoadingOverlay'

test('hides the loading overlay while another screen is in front', () => {
  const {wrapper, leave, comeBack} = createScreen()
  render(<GoodsLoadingOverlay />, {wrapper})
  screen.getByRole('progressbar')
  leave()
  expect(screen.queryByRole('progressbar')).toBeNull()
  comeBack()
  screen.getByRole('progressbar')
})
