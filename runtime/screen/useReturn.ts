import {NavigationContext} from '@react-navigation/native'
import {useContext, useEffect, useEffectEvent, useRef} from 'react'
import {useRoot} from '../plugin/useRoot'
import {useRefocus} from './useRefocus'

/**
 * Calls `onReturn` when the user returns to the screen, either from a screen above it or from a page that covered the
 * whole container.
 */
export function useReturn(onReturn: () => void): void {
  const navigation = useContext(NavigationContext)
  const {isInFront} = useRoot()
  const wasBehind = useRef(false)
  // The stack may change while another page covers the container. Ignore focus events then, so that `onReturn` is
  // called only once, when the container is back in front.
  useRefocus(() => {
    if (isInFront) onReturn()
  })
  const onFrontChange = useEffectEvent(() => {
    const hasContainerReturned = isInFront && wasBehind.current
    if (hasContainerReturned && navigation?.isFocused()) onReturn()
    wasBehind.current = !isInFront
  })
  // Wait until the container is in front, because overlays opened by `onReturn` are shown in the front container.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the container comes to the front or leaves it
  useEffect(() => onFrontChange(), [isInFront])
}
