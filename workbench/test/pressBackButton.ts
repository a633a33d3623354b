import {act} from '@testing-library/react'
import {pressBack} from '../web/BackHandler'

/** Presses the phone's back button. Returns false if the host has to handle it, by closing the container. */
export function pressBackButton(): boolean {
  let isHandled = false
  act(() => {
    isHandled = pressBack()
  })
  return isHandled
}
