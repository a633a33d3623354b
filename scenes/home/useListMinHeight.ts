import {navigationBarHeight} from '@app/ui/metrics'
import {useSafeAreaFrame, useSafeAreaInsets} from 'react-native-safe-area-context'
import {shouldShowRecommended} from './page/homeTab'

/** Returns the height that a list on the home screen needs to fill the space below the tabs. */
export function useListMinHeight(): number {
  // The window height would be too small, as some Android phones exclude the status bar from it.
  const {height} = useSafeAreaFrame()
  const {top} = useSafeAreaInsets()
  return height - top - navigationBarHeight - (shouldShowRecommended() ? 59 : 15)
}
