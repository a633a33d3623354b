import {useNavigation} from '@react-navigation/native'
import {createContext, useContext, useEffect, useEffectEvent} from 'react'

/** What the screens of one root answer the back key with, the newest last. True: it is done. */
export type BackGuards = Set<() => boolean>

export const BackGuardContext = createContext<BackGuards>(new Set())

/** Answers the phone's back key in place of the stack, while the screen shows. Answering false lets the stack have it. */
export function useBackGuard(guard: () => unknown): void {
  const guards = useContext(BackGuardContext)
  const navigation = useNavigation()
  const ask = useEffectEvent(guard)
  useEffect(() => {
    const asked = () => navigation.isFocused() && ask() !== false
    guards.add(asked)
    return () => void guards.delete(asked)
  }, [guards, navigation])
}
