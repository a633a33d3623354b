import {navigationBarHeight} from '@app/ui/metrics'
import {useWindowDimensions} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {showsRecommended} from './page/homeTab'

/** How high a list of the home screen is at least: from under the tabs to the screen's edge. */
export function useAreaHeight(): number {
  const {height} = useWindowDimensions()
  const {top} = useSafeAreaInsets()
  return height - top - navigationBarHeight - (showsRecommended() ? 59 : 15)
}
