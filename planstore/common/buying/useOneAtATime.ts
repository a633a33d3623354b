import {useContainer} from '../../core/containers'
import {oneAtATime} from './oneAtATime'

/** Returns `oneAtATime` for the container of the calling component. */
export function useOneAtATime(): <T>(work: (end: () => void) => Promise<T>) => Promise<T | undefined> {
  const container = useContainer()
  return work => oneAtATime(container, work)
}
