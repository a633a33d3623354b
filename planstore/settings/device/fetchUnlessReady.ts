import type {Load} from '@app/runtime/screen/useLoad'
import {withLoading} from '../../core/loading'

/** Returns the data of a finished load, or fetches it again if it's missing or may be stale. */
export const fetchUnlessReady = <T>(
  {status, data}: Pick<Load<T>, 'status' | 'data'>,
  ask: () => Promise<T>,
): Promise<T> => (status === 'ready' ? Promise.resolve(data as T) : withLoading(ask()))
