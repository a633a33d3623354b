import {onHardwareBack} from '@app/runtime/onHardwareBack'
import {useNavigation} from '@react-navigation/native'
import {type RefObject, useEffect, useEffectEvent} from 'react'

/** Answers Android's back key, unless the container lies behind another. A page above the chat goes first. */
export function useBackKey(isPaused: RefObject<boolean>, close: () => void): void {
  const navigation = useNavigation()
  const press = useEffectEvent(() => {
    if (isPaused.current) return false
    if (navigation.canGoBack()) navigation.goBack()
    else close()
    return true
  })
  useEffect(() => {
    const listener = onHardwareBack(() => press())
    return () => listener.remove()
  }, [])
}
