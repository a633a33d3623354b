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
  const subscribe = (onChange: () => void) => {
    const stopOverlays = subscribeToLoadingOverlays(onChange)
    const stopNavigation = stack?.current?.addListener('state', onChange)
    return () => {
      stopOverlays()
      stopNavigation?.()
    }
  }
  const isScreenLoading = () => {
    const currentScreen = stack?.current?.getCurrentRoute()?.key
    return hasLoadingOverlay(container, currentScreen)
  }
  const isShown = useSyncExternalStore(subscribe, isScreenLoading)
  return isShown && <SpinnerOverlay background={c56} />
}
