import {useRoot} from '@app/runtime/plugin/useRoot'
import {useIsFocused} from '@react-navigation/native'
import {useEffect, useEffectEvent} from 'react'
import {planChanges} from './planChanges'

/**
 * Calls `onChange` if a plan changes while this screen is in front. Otherwise, the screen refetches anyway when the
 * user returns to it.
 */
export function usePlanChangeListener(onChange: (id: string) => void): void {
  const isFocused = useIsFocused()
  const {isInFront} = useRoot()
  const changed = useEffectEvent((id: string) => {
    if (isFocused && isInFront) onChange(id)
  })
  useEffect(() => planChanges.subscribe(id => changed(id)), [])
}
