import {createContext, useContext, useSyncExternalStore} from 'react'
import {createStage, type Role, type Stage} from './createStage'

/** The stage of the screen, which decides whose card's video plays. */
export const StageContext = createContext<Stage>(createStage({onShown() {}, gap: 0}))

export const useStage = (): Stage => useContext(StageContext)

/** Returns the role of the card with this name. */
export function useRole(name: string): Role {
  const {subscribe, roleOf} = useStage()
  return useSyncExternalStore(subscribe, () => roleOf(name))
}
