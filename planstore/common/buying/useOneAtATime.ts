import {useContainer} from '../../core/containers'
import {oneAtATime} from './oneAtATime'

/** `oneAtATime` for the container that the calling view stands in. */
export function useOneAtATime(): <T>(work: (end: () => void) => Promise<T>) => Promise<T | undefined> {
  const container = useContainer()
  return work => oneAtATime(container, work)
}
