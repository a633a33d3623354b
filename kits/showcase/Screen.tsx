import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {navigationBarHeight} from '@app/ui/metrics'
import {PageFrame} from '@app/ui/PageFrame'
import {type ReactNode, type Ref, useState} from 'react'
import {
  Animated,
  type ImageSourcePropType,
  type ImageStyle,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {LLoading} from '../lkit/LLoading'
import {Empty} from './Empty'
import {Header, type HeaderProps} from './Header'
import {Text} from './Text'

export interface ScreenProps {
  /** With `animation` the title fades in once the page is scrolled. */
  headerProps?: (HeaderProps & {animation?: boolean}) | undefined
  noHeader?: boolean | undefined
  bgColor?: string | undefined
  /** Drawn behind the top of the page. */
  bgImg?: ImageSourcePropType | undefined
  bgStyle?: StyleProp<ImageStyle>
  style?: StyleProp<ViewStyle>
  isRTL?: boolean | undefined
  /** Lays a spinner over the content. */
  loading?: boolean | undefined
  /** Shows the network error in place of the content; it wins over `empty`. */
  error?: boolean | undefined
  empty?: boolean | undefined
  /** A tap on either. */
  onRetry?: (() => void) | undefined
  /** The content scrolls itself. */
  noScroll?: boolean | undefined
  scrollViewProps?: (ScrollViewProps & {ref?: Ref<ScrollView>}) | undefined
  scrollRef?: Ref<ScrollView> | undefined
  /** Drawn last, over everything. */
  absoluteView?: ReactNode
  children?: ReactNode
}

/** The frame of a page. */
export function Screen({
  headerProps: {animation = false, ...header} = {},
  noHeader,
  bgColor,
  bgImg,
  bgStyle,
  style,
  isRTL = false,
  loading,
  error,
  empty,
  onRetry,
  noScroll,
  scrollViewProps,
  scrollRef,
  absoluteView,
  children,
}: ScreenProps) {
  const {colors} = usePluginTheme()
  const {top} = useSafeAreaInsets()
  const [offset] = useState(() => new Animated.Value(0))
  const onScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.setValue(event.nativeEvent.contentOffset.y)
    scrollViewProps?.onScroll?.(event)
  }
  const state = {onPress: onRetry, style: {minHeight: 800}}
  return (
    <PageFrame
      rtl={isRTL}
      background={error ? colors.c43 : (bgColor ?? colors.c69)}
      backgroundImage={bgImg}
      backgroundImageStyle={bgStyle}
      style={style}
      header={
        !noHeader && (
          <Header
            {...header}
            {...(animation && {
              title: '',
              maskView: (
                <>
                  {header.maskView}
                  <FadingTitle title={header.title} offset={offset} />
                </>
              ),
            })}
          />
        )
      }
      instead={
        error ? <Empty type="network" {...state} /> : empty && <Empty title="暂无信息" message="点击重试" {...state} />
      }
      busy={loading && <LLoading offsetTop={navigationBarHeight + top} color={TINT} />}
      scroll={!noScroll && {ref: scrollRef, ...scrollViewProps, onScroll}}
      above={absoluteView}
    >
      {children}
    </PageFrame>
  )
}

const TINT = '#f18d00'

/** Fills the bar behind its buttons, and comes into view while the page scrolls from 100 to 150 points. */
function FadingTitle({title, offset}: {title: ReactNode; offset: Animated.Value}) {
  const {colors} = usePluginTheme()
  const {top} = useSafeAreaInsets()
  const opacity = offset.interpolate({inputRange: [100, 150], outputRange: [0, 1], extrapolate: 'clamp'})
  return (
    <Animated.View
      pointerEvents="none"
      style={[styles.bar, {height: navigationBarHeight + top, paddingTop: top, backgroundColor: colors.c43, opacity}]}
    >
      {typeof title === 'string' ? (
        <Text size={17} color={colors.c40} numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      ) : (
        title
      )}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  bar: {position: 'absolute', top: 0, right: 0, bottom: 0, left: 0},
  title: {marginHorizontal: 60, lineHeight: navigationBarHeight, fontWeight: '500', textAlign: 'center'},
})
