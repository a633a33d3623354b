import {countWhilePending} from '../request/pendingRequests'
import type {Screen, ScreenLoader} from './types'

const loadedScreens = new Map<ScreenLoader, Screen>()

export const getLoadedScreen = (load: ScreenLoader): Screen | undefined => loadedScreens.get(load)

export async function loadScreen(load: ScreenLoader): Promise<Screen> {
  const screen = await countWhilePending(load())
  loadedScreens.set(load, screen)
  return screen
}
