import {useRoot} from '@app/runtime/plugin/useRoot'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {OverlayContext} from '@app/ui/OverlayContext'
import {useContext, useSyncExternalStore} from 'react'
import {SpinnerOverlay} from '../common/SpinnerOverlay'
import {hasLoadingOverlay, subscribeToLoadingOverlays} from '../core/loading'

/** Loading overlay that covers the current screen while work that was started there is in progress. */
export function ScreenLoadingOverlay() {
  const {c56} = usePluginTheme().colors
  const {stack} = useRoot()
  const container = useContext(OverlayContext)?.container
  const subscribe = (changed: () => void) => {
    const stops = [subscribeToLoadingOverlays(changed), stack?.current?.addListener('state', changed)]
    return () => {
      for (const stop of stops) stop?.()
    }
  }
  const isShown = useSyncExternalStore(subscribe, () =>
    hasLoadingOverlay(container, stack?.current?.getCurrentRoute()?.key),
  )
  return isShown && <SpinnerOverlay background={c56} />
}
