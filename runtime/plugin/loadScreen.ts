import type {RouteTable} from './types'

export type ScreenLoader = RouteTable[string]
export type Screen = Awaited<ReturnType<ScreenLoader>>

const loaded = new Map<ScreenLoader, Screen>()

export const getLoadedScreen = (load: ScreenLoader): Screen | undefined => loaded.get(load)

export async function loadScreen(load: ScreenLoader): Promise<Screen> {
  const screen = await load()
  loaded.set(load, screen)
  return screen
}
