import type {ItemScreenParams, VideoListEntry} from './types'

/** Parameters of each screen. A container's launch parameters are in the store instead. */
export type Routes = {
  HomeScreen: undefined
  /** Undefined for the first screen of a container, which reads the parameters from the store. */
  ItemScreen: ItemScreenParams | undefined
  /** Ignored by the screen, which reads the entry from `progressStore` instead. */
  VideoScreen: VideoListEntry | undefined
}
export type RouteName = keyof Routes
