import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {navigationBarHeight} from '@app/ui/metrics'
import {PageFrame} from '@app/ui/PageFrame'
import {TextOrElement} from '@app/ui/TextOrElement'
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
  /** With `animation`, the title fades in when the user scrolls down. */
  headerProps?: (HeaderProps & {animation?: boolean}) | undefined
  noHeader?: boolean | undefined
  bgColor?: string | undefined
  /** Background image at the top of the screen. */
  bgImg?: ImageSourcePropType | undefined
  bgStyle?: StyleProp<ImageStyle>
  style?: StyleProp<ViewStyle>
  isRTL?: boolean | undefined
  /** Whether to show a spinner over the content. */
  loading?: boolean | undefined
  /** Whether to show a network error instead of the content. Takes precedence over `empty`. */
  error?: boolean | undefined
  empty?: boolean | undefined
  /** Called when the user taps the error or empty state. */
  onRetry?: (() => void) | undefined
  /** Whether the content scrolls by itself, without a `ScrollView` around it. */
  noScroll?: boolean | undefined
  scrollViewProps?: (ScrollViewProps & {ref?: Ref<ScrollView>}) | undefined
  scrollRef?: Ref<ScrollView> | undefined
  /** Element above everything else on the screen. */
  absoluteView?: ReactNode
  children?: ReactNode
}

/** Layout of a screen with a header, and with loading, error and empty states. */
export function Screen({
  headerProps: {animation = false, ...headerProps} = {},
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
  const header = animation ? <FadingTitleHeader {...headerProps} offset={offset} /> : <Header {...headerProps} />

  const placeholderProps = {onPress: onRetry, style: {minHeight: 800}}
  // Both placeholders have Chinese texts in every language.
  let placeholder: ReactNode
  if (error) placeholder = <Empty type="network" {...placeholderProps} />
  else if (empty) placeholder = <Empty title="暂无信息" message="点击重试" {...placeholderProps} />
  return (
    <PageFrame
      rtl={isRTL}
      background={error ? colors.c43 : (bgColor ?? colors.c69)}
      backgroundImage={bgImg}
      backgroundImageStyle={bgStyle}
      style={style}
      header={!noHeader && header}
      replacement={placeholder}
      loadingIndicator={loading && <LLoading offsetTop={navigationBarHeight + top} color={TINT} />}
      scroll={noScroll ? false : {ref: scrollRef, ...scrollViewProps, onScroll}}
      foreground={absoluteView}
    >
      {children}
    </PageFrame>
  )
}

const TINT = '#f18d00'

/** Header whose title fades in when the user scrolls down. */
function FadingTitleHeader({title, maskView, offset, ...rest}: HeaderProps & {offset: Animated.Value}) {
  const background = (
    <>
      {maskView}
      <FadingTitle title={title} offset={offset} />
    </>
  )
  return <Header {...rest} title="" maskView={background} />
}

/** Title that fills the header behind its buttons. It fades in between the scroll offsets 100 and 150. */
function FadingTitle({title, offset}: {title: ReactNode; offset: Animated.Value}) {
  const {colors} = usePluginTheme()
  const {top} = useSafeAreaInsets()
  const opacity = offset.interpolate({inputRange: [100, 150], outputRange: [0, 1], extrapolate: 'clamp'})
  return (
    <Animated.View
      pointerEvents="none"
      style={[styles.bar, {height: navigationBarHeight + top, paddingTop: top, backgroundColor: colors.c43, opacity}]}
    >
      <TextOrElement as={Text} size={17} color={colors.c40} numberOfLines={1} style={styles.title}>
        {title}
      </TextOrElement>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  bar: {position: 'absolute', top: 0, right: 0, bottom: 0, left: 0},
  title: {marginHorizontal: 60, lineHeight: navigationBarHeight, fontWeight: '500', textAlign: 'center'},
})
