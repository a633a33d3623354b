import {useContainer} from '../../core/containers'
import {withContainerLock} from './withContainerLock'

/** Returns `withContainerLock` for the container of the calling component. */
export function useContainerLock(): <T>(work: (release: () => void) => Promise<T>) => Promise<T | undefined> {
  const container = useContainer()
  return work => withContainerLock(container, work)
}
