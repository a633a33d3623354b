import {useLoad} from '@app/runtime/screen/useLoad'
import {withLoading} from '../../core/loading'

/** Loads data before a tap needs it. `get` returns it, or fetches it again if it's missing or may be stale. */
export function usePreloaded<T>(fetchData: () => Promise<T>) {
  const {status, data, reload} = useLoad({load: fetchData, reloadOnFocus: true})
  const get = async () => (status === 'ready' ? (data as T) : withLoading(fetchData()))
  return {data, reload, get}
}
