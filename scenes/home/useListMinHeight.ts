import {navigationBarHeight} from '@app/ui/metrics'
import {useSafeAreaFrame, useSafeAreaInsets} from 'react-native-safe-area-context'
import {shouldShowRecommended} from './page/shouldShowRecommended'

/** Height of the row with the names of the tabs. */
export const TAB_BAR_HEIGHT = 44
/** Space above a list, inside the rounded panel that contains it. */
export const PANEL_PADDING_TOP = 15

/** Returns the height that a list on the home screen needs to fill the space below the tabs. */
export function useListMinHeight(): number {
  // The window height would be too small, as some Android phones exclude the status bar from it.
  const {height} = useSafeAreaFrame()
  const {top} = useSafeAreaInsets()
  const tabBarHeight = shouldShowRecommended() ? TAB_BAR_HEIGHT : 0
  return height - top - navigationBarHeight - tabBarHeight - PANEL_PADDING_TOP
}
