import {useNavigation} from '@react-navigation/native'
import {createContext, useContext, useEffect, useEffectEvent} from 'react'

/**
 * Handlers for the back button from all screens of a root, the newest last. They return true if they have handled it.
 */
export type BackGuards = Set<() => boolean>

export const BackGuardContext = createContext<BackGuards>(new Set())

/**
 * Handles the phone's back button instead of the navigator while the screen is focused. If `guard` returns false, the
 * navigator handles it.
 */
export function useBackGuard(guard: () => unknown): void {
  const guards = useContext(BackGuardContext)
  const navigation = useNavigation()
  const callGuard = useEffectEvent(guard)
  useEffect(() => {
    function handleBack() {
      if (!navigation.isFocused()) return false
      return callGuard() !== false
    }
    guards.add(handleBack)
    return () => void guards.delete(handleBack)
  }, [guards, navigation])
}
