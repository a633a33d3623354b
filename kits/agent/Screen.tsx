import {navigationBarHeight} from '@app/ui/metrics'
import {PageFrame} from '@app/ui/PageFrame'
import {SpinnerBox} from '@app/ui/SpinnerBox'
import type {ReactNode} from 'react'
import {
  type ImageSourcePropType,
  type ImageStyle,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {Header, type HeaderProps} from './Header'
import {useTheme} from './theme'
import {tintColor} from './tintColor'

export interface ScreenProps {
  /** If `animation` is true, the header shows no title. */
  headerProps?: HeaderProps & {animation?: boolean}
  noHeader?: boolean
  style?: StyleProp<ViewStyle>
  bgColor?: string
  bgImg?: ImageSourcePropType
  bgStyle?: StyleProp<ImageStyle>
  /** Whether the content scrolls by itself, without a `ScrollView` around it. */
  noScroll?: boolean
  loading?: boolean
  /** If `error` or `empty` is true, the screen shows no content. */
  error?: boolean
  empty?: boolean
  /** Element that is rendered on top of everything else. */
  absoluteView?: ReactNode
  scrollViewProps?: ScrollViewProps
  children?: ReactNode
}

export function Screen({
  headerProps = {},
  noHeader,
  style,
  bgColor,
  bgImg,
  bgStyle,
  noScroll,
  loading,
  error,
  empty,
  absoluteView,
  scrollViewProps,
  children,
}: ScreenProps) {
  const {colors} = useTheme()
  const {animation, ...header} = headerProps
  const isBlank = error || empty
  return (
    <PageFrame
      // The content sets its own layout direction.
      rtl={false}
      header={!noHeader && <Header {...header} title={animation ? '' : header.title} />}
      background={error ? colors.c43 : (bgColor ?? colors.c69)}
      backgroundImage={bgImg}
      backgroundImageStyle={bgStyle}
      replacement={isBlank && <View />}
      loadingIndicator={loading && <PageSpinner />}
      scroll={noScroll ? false : scrollViewProps}
      foreground={absoluteView}
      style={style}
    >
      {children}
    </PageFrame>
  )
}

/** Loading indicator. Only its box receives touches, so the screen below stays usable. */
function PageSpinner() {
  const {top} = useSafeAreaInsets()
  return (
    <View pointerEvents="box-none" style={[styles.busy, {top: navigationBarHeight + top}]}>
      <SpinnerBox color={tintColor} />
    </View>
  )
}

const styles = StyleSheet.create({
  busy: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 1999,
  },
})
