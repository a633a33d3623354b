import {createContext, useContext, useSyncExternalStore} from 'react'
import {createStage, type Role, type Stage} from './createStage'

/** Of the page that a card stands on. */
export const StageContext = createContext<Stage>(createStage({onShown() {}, gap: 0}))

export const useStage = (): Stage => useContext(StageContext)

/** What the card of this name does. */
export function useRole(name: string): Role {
  const {subscribe, roleOf} = useStage()
  return useSyncExternalStore(subscribe, () => roleOf(name))
}
