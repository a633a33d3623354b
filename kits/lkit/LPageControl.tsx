import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {LTouchableView} from './LTouchableView'

export interface LPageControlProps {
  numberOfPages?: number
  currentPage?: number
  /** Whether to render nothing if there are no pages. Despite the name, a single page still has a dot. */
  hidesForSinglePage?: boolean
  horizontal?: boolean
  spacing?: number
  indicatorStyle?: StyleProp<ViewStyle>
  currentIndicatorStyle?: StyleProp<ViewStyle>
  onPageIndicatorPress?: (index: number) => void
}

export function LPageControl({
  numberOfPages = 0,
  currentPage,
  hidesForSinglePage = false,
  horizontal = true,
  spacing = 5,
  indicatorStyle,
  currentIndicatorStyle,
  onPageIndicatorPress,
}: LPageControlProps) {
  if (hidesForSinglePage && !numberOfPages) return null
  // The touch areas of two dots meet in the middle between them.
  const between = spacing / 2
  const hitSlop = horizontal
    ? {top: 20, bottom: 20, left: between, right: between}
    : {top: between, bottom: between, left: 20, right: 20}
  return (
    <View aria-hidden={!onPageIndicatorPress} style={[styles.dots, horizontal && styles.row, {gap: spacing}]}>
      {Array.from({length: numberOfPages}, (_, index) => (
        <LTouchableView
          // biome-ignore lint/suspicious/noArrayIndexKey: dots are identified by their position
          key={index}
          aria-label={String(index + 1)}
          aria-selected={index === currentPage}
          hitSlop={hitSlop}
          onPress={onPageIndicatorPress && (() => onPageIndicatorPress(index))}
          style={[styles.dot, index === currentPage ? [styles.current, currentIndicatorStyle] : indicatorStyle]}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  dots: {alignItems: 'center', justifyContent: 'center'},
  row: {flexDirection: 'row'},
  dot: {width: 4, height: 4, borderRadius: 2, backgroundColor: '#666'},
  current: {width: 16, backgroundColor: '#F18D00'},
})
