import type {ItemScreenParams, VideoListEntry} from './types'

/** Every screen with its parameters. What a container is opened with stands in the store. */
export type Routes = {
  HomeScreen: undefined
  /** A first one finds them in the store. */
  ItemScreen: ItemScreenParams | undefined
  /** Sent along, but only the stored entry counts. */
  VideoScreen: VideoListEntry | undefined
}
export type RouteName = keyof Routes
