import type {Load} from '@app/runtime/screen/useLoad'
import {withLoading} from '../../core/loading'

/** What a load has read. As long as its answer is missing or may be old, the server is asked once more. */
export const sureOf = <T>({status, data}: Pick<Load<T>, 'status' | 'data'>, ask: () => Promise<T>): Promise<T> =>
  status === 'ready' ? Promise.resolve(data as T) : withLoading(ask())
