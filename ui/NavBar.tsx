import {type ReactNode, useState} from 'react'
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {DirectedView} from './DirectedView'
import {isMissingNode} from './isMissingNode'
import {navigationBarHeight} from './metrics'
import {TextOrElement} from './TextOrElement'

export interface NavBarProps {
  background: string
  /** Whether the bar floats over the page, without a background. */
  absolute?: boolean | undefined
  left?: ReactNode
  /**
   * A string is shown on one centered line, an element as it is. Without a title, the left side fills the space, but an
   * empty string leaves it free.
   */
  title?: ReactNode
  titleColor: string
  /** Whether the title is centered. If false, it fills the space between the sides, even if they differ in width. */
  isCentered?: boolean | undefined
  right?: ReactNode
  /** Minimum width of the two sides. */
  sideMinWidth?: number | {left: number; right: number} | undefined
  /** Element that fills the bar behind its items. */
  maskView?: ReactNode
  /** Whether the items run from right to left. By default, they follow the page. */
  rtl?: boolean | undefined
  /**
   * Whether the whole bar is flipped like a mirror, so that a back arrow points to the other side, too. Only the title
   * is flipped back.
   */
  isMirrored?: boolean | undefined
  titleStyle?: StyleProp<TextStyle>
  leftStyle?: StyleProp<ViewStyle>
  rightStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
}

/** Navigation bar at the top of a page. It is 44 points high, plus the safe area. */
export function NavBar({
  background,
  absolute,
  left,
  title,
  titleColor,
  isCentered = true,
  right,
  sideMinWidth = 44,
  maskView,
  rtl,
  isMirrored,
  titleStyle,
  leftStyle,
  rightStyle,
  style,
}: NavBarProps) {
  const {top} = useSafeAreaInsets()
  const [leftWidth, setLeftWidth] = useState(0)
  const [rightWidth, setRightWidth] = useState(0)
  const minWidths = typeof sideMinWidth === 'number' ? {left: sideMinWidth, right: sideMinWidth} : sideMinWidth
  const hasSpacers = isCentered && Boolean(title)
  return (
    <DirectedView
      rtl={rtl}
      style={[
        styles.bar,
        {height: navigationBarHeight + top, paddingTop: top, backgroundColor: background},
        absolute && styles.absolute,
        isMirrored && styles.mirror,
        style,
      ]}
    >
      {maskView !== undefined && <View style={StyleSheet.absoluteFill}>{maskView}</View>}
      <View
        onLayout={({nativeEvent}) => setLeftWidth(nativeEvent.layout.width)}
        style={[styles.side, {minWidth: minWidths.left}, isMissingNode(title) && styles.wide, leftStyle]}
      >
        {left}
      </View>
      {hasSpacers && <Spacer width={rightWidth - leftWidth} />}
      {title === '' ? (
        // Keeps the two sides apart.
        <View style={styles.room} />
      ) : (
        <TextOrElement
          role="heading"
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.75}
          color={titleColor}
          style={[styles.title, isMirrored && styles.mirror, titleStyle]}
        >
          {title}
        </TextOrElement>
      )}
      {hasSpacers && <Spacer width={leftWidth - rightWidth} />}
      <View
        onLayout={({nativeEvent}) => setRightWidth(nativeEvent.layout.width)}
        style={[styles.side, styles.end, {minWidth: minWidths.right}, rightStyle]}
      >
        {right}
      </View>
    </DirectedView>
  )
}

/** Makes the narrower side as wide as the other, to center the title if there is room. */
const Spacer = ({width}: {width: number}) => width > 0 && <View style={[styles.spacer, {flexBasis: width}]} />

const styles = StyleSheet.create({
  bar: {width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', zIndex: 999},
  absolute: {position: 'absolute', top: 0, left: 0, backgroundColor: 'transparent'},
  mirror: {transform: [{scaleX: -1}]},
  side: {flexDirection: 'row', alignItems: 'center', height: '100%'},
  end: {justifyContent: 'flex-end'},
  wide: {flexGrow: 1},
  // Spacers give up their width before the title shrinks.
  spacer: {flexShrink: 1000},
  room: {flexGrow: 1, flexShrink: 1},
  title: {flexGrow: 1, flexShrink: 1, fontSize: 17, fontWeight: 'bold', textAlign: 'center'},
})
