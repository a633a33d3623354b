import {useRoot} from '@app/runtime/plugin/useRoot'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {OverlayContext} from '@app/ui/OverlayContext'
import {useContext, useSyncExternalStore} from 'react'
import {LoadingLayer} from '../common/LoadingLayer'
import {isCovered, subscribeToCovers} from '../core/loading'

/** Loading overlay that covers the current screen while work that was started there is in progress. */
export function LoadingCover() {
  const {c56} = usePluginTheme().colors
  const {stack} = useRoot()
  const page = useContext(OverlayContext)?.page
  const subscribe = (changed: () => void) => {
    const stops = [subscribeToCovers(changed), stack?.current?.addListener('state', changed)]
    return () => {
      for (const stop of stops) stop?.()
    }
  }
  const isShown = useSyncExternalStore(subscribe, () => isCovered(page, stack?.current?.getCurrentRoute()?.key))
  return isShown && <LoadingLayer background={c56} />
}
