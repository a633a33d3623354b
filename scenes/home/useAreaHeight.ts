import {navigationBarHeight} from '@app/ui/metrics'
import {useSafeAreaFrame, useSafeAreaInsets} from 'react-native-safe-area-context'
import {showsRecommended} from './page/homeTab'

/** How high a list of the home screen is at least: from under the tabs to the screen's edge. */
export function useAreaHeight(): number {
  // Of the page: some Androids count the window without the status bar, behind which it begins.
  const {height} = useSafeAreaFrame()
  const {top} = useSafeAreaInsets()
  return height - top - navigationBarHeight - (showsRecommended() ? 59 : 15)
}
