import {StyleSheet, View} from 'react-native'
import {LPageControl} from './LPageControl'
import {useLTheme} from './LProvider'

export interface LCarouselPaginationProps {
  dotsLength: number
  activeDotIndex: number
  /** Color of the active dot. */
  color?: string | undefined
}

/** Page indicator dots below a carousel. */
export function LCarouselPagination({dotsLength, activeDotIndex, color}: LCarouselPaginationProps) {
  const {c10, c78} = useLTheme()
  return (
    <View style={styles.dots}>
      <LPageControl
        numberOfPages={dotsLength}
        currentPage={activeDotIndex}
        spacing={10}
        indicatorStyle={[styles.dot, {backgroundColor: c78}]}
        currentIndicatorStyle={[styles.dot, {backgroundColor: color ?? c10}]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  dots: {marginTop: 12},
  dot: {width: 8, height: 8, borderRadius: 4},
})
