import {useRoot} from '@app/runtime/plugin/useRoot'
import {useEffect} from 'react'
import {showLoading} from './loading'

/** Covers the screen while that is so. One that is drawn behind another page is covered once the user sees it. */
export function useCover(isOn: boolean): void {
  const {isInFront} = useRoot()
  const isShown = isOn && isInFront
  useEffect(() => (isShown ? showLoading() : undefined), [isShown])
}
