import type {Load} from '@app/runtime/screen/useLoad'
import {withLoading} from '../../core/loading'

/** Returns the data of a finished load, or fetches it again if it's missing or may be stale. */
export async function fetchUnlessReady<T>(
  {status, data}: Pick<Load<T>, 'status' | 'data'>,
  fetchData: () => Promise<T>,
): Promise<T> {
  if (status === 'ready') return data as T
  return await withLoading(fetchData())
}
