import {createContext, useContext, useSyncExternalStore} from 'react'
import type {Id} from '../core/types'
import {createStage, type Role, type Stage} from './createStage'

/** Of the page that a card stands on. */
export const StageContext = createContext<Stage>(createStage({onShown() {}, gap: 0}))

export const useStage = (): Stage => useContext(StageContext)

export function useRole(id: Id): Role {
  const {subscribe, roleOf} = useStage()
  return useSyncExternalStore(subscribe, () => roleOf(id))
}
