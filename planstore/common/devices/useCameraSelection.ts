import {t} from '@app/runtime/i18n/t'
import {toast} from '@app/ui/toast'
import {useRef, useState} from 'react'
import type {Device} from '../../core/types'
import {type ToggleRules, toggleCamera} from './toggleCamera'

export interface SelectionLimits extends ToggleRules {
  /** Called when a tapped camera would exceed the limit. */
  onFull?(): void
}

const showLimitToast = () => toast.info(t('service.bind.limitout'))

/**
 * Manages the user's selection of cameras. React Compiler keeps `toggle` stable until the limits change, so that the rows
 * don't rerender.
 */
export function useCameraSelection(
  {limit, card, onFull = showLimitToast}: SelectionLimits,
  initial: readonly Device[] = [],
) {
  const [chosen, setChosen] = useState(initial)
  // Two taps can arrive before the next render, and the second one has to include the camera of the first.
  const latestChosen = useRef(initial)
  function choose(cameras: readonly Device[]) {
    latestChosen.current = cameras
    setChosen(cameras)
  }
  function toggle(camera: Device) {
    const choice = toggleCamera(latestChosen.current, camera, {limit, card})
    if (choice === 'full') onFull()
    else choose(choice)
  }
  return {chosen, toggle, clear: () => choose([])}
}
