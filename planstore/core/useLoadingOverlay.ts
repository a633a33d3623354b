import {useRoot} from '@app/runtime/plugin/useRoot'
import {useEffect} from 'react'
import {showLoading} from './loading'

/**
 * Covers the screen with a loading overlay while `isOn` is true. A screen behind another container is covered once it
 * comes to the front.
 */
export function useLoadingOverlay(isOn: boolean): void {
  const {isInFront} = useRoot()
  const isShown = isOn && isInFront
  useEffect(() => (isShown ? showLoading() : undefined), [isShown])
}
