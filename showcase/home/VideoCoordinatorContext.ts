import {createContext, useContext, useSyncExternalStore} from 'react'
import {type CardRole, createVideoCoordinator, type VideoCoordinator} from './createVideoCoordinator'

/** Coordinator of the home screen's videos, which lets only one of them play at a time. */
export const VideoCoordinatorContext = createContext<VideoCoordinator>(createVideoCoordinator({onShown() {}, gap: 0}))

export const useVideoCoordinator = (): VideoCoordinator => useContext(VideoCoordinatorContext)

/** Returns a card's role and re-renders the component when it changes. */
export function useCardRole(name: string): CardRole {
  const {subscribe, getRole} = useVideoCoordinator()
  return useSyncExternalStore(subscribe, () => getRole(name))
}
