import {NavigationContext} from '@react-navigation/native'
import {useContext, useEffect, useEffectEvent, useRef} from 'react'
import {useRoot} from '../plugin/useRoot'
import {useRefocus} from './useRefocus'

/** Hears that the user comes back to the screen: from one that lay over it, or from a page that lay over its whole root. */
export function useReturn(onReturn: () => void): void {
  const navigation = useContext(NavigationContext)
  const {isInFront} = useRoot()
  const wasLeft = useRef(false)
  // Behind another page the stack may have changed: the user comes back once.
  useRefocus(() => {
    if (isInFront) onReturn()
  })
  const turned = useEffectEvent(() => {
    if (isInFront && wasLeft.current && navigation?.isFocused()) onReturn()
    wasLeft.current = !isInFront
  })
  // Once the root is in front: what the screen shows above itself then finds its place there.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it runs when the root comes or goes
  useEffect(() => turned(), [isInFront])
}
