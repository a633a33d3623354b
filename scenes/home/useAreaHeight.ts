import {navigationBarHeight} from '@app/ui/metrics'
import {useSafeAreaFrame, useSafeAreaInsets} from 'react-native-safe-area-context'
import {showsRecommended} from './page/homeTab'

/** Minimum height of a list on the home screen: from below the tabs to the bottom of the screen. */
export function useAreaHeight(): number {
  // Don't use the window height: on some Android phones it excludes the status bar, although the screen extends behind
  // it.
  const {height} = useSafeAreaFrame()
  const {top} = useSafeAreaInsets()
  return height - top - navigationBarHeight - (showsRecommended() ? 59 : 15)
}
