import {useScrolledTitle} from '@app/runtime/screen/useScrolledTitle'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {navigationBarHeight} from '@app/ui/metrics'
import {PageFrame} from '@app/ui/PageFrame'
import type {ReactNode, Ref} from 'react'
import type {
  ImageSourcePropType,
  ImageStyle,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollView,
  ScrollViewProps,
  StyleProp,
  ViewStyle,
} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {LLoading} from '../lkit/LLoading'
import {Empty} from './Empty'
import {Header, type HeaderProps} from './Header'

export interface ScreenProps {
  headerProps?: HeaderProps | undefined
  isRTL?: boolean | undefined
  bgColor?: string | undefined
  style?: StyleProp<ViewStyle>
  /** Background image at the top of the screen. */
  bgImg?: ImageSourcePropType | undefined
  bgStyle?: StyleProp<ImageStyle>
  /** Whether to show a spinner over the content. */
  loading?: boolean | undefined
  /** Whether to show a network error instead of the content. Takes precedence over `empty`. */
  error?: boolean | undefined
  empty?: boolean | undefined
  emptyTitle?: string | undefined
  emptyMessage?: string | undefined
  /** Called by the retry button of the error and empty states, which is shown only if this is set. */
  onRetry?: (() => void) | undefined
  /** Whether the content scrolls by itself, without a `ScrollView` around it. */
  noScroll?: boolean | undefined
  scrollViewProps?: (ScrollViewProps & {ref?: Ref<ScrollView>}) | undefined
  /** Element above everything else on the screen. */
  absoluteView?: ReactNode
  children?: ReactNode
}

/** Layout of a screen. If the screen scrolls, the header's left title appears only after scrolling down. */
export function Screen({
  headerProps = {},
  isRTL = false,
  bgColor,
  style,
  bgImg,
  bgStyle,
  loading,
  error,
  empty,
  emptyTitle = '',
  emptyMessage = '',
  onRetry,
  noScroll,
  scrollViewProps,
  absoluteView,
  children,
}: ScreenProps) {
  const {colors} = usePluginTheme()
  const {top} = useSafeAreaInsets()
  const {leftTitle, scroll} = useScrolledTitle(headerProps.leftTitle ?? '')
  const onScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    scroll.onScroll(event)
    scrollViewProps?.onScroll?.(event)
  }

  const placeholderProps = {onPress: onRetry, style: {minHeight: 800}}
  let placeholder: ReactNode
  if (error) placeholder = <Empty type="network" {...placeholderProps} />
  else if (empty) placeholder = <Empty title={emptyTitle} message={emptyMessage} {...placeholderProps} />
  return (
    <PageFrame
      rtl={isRTL}
      background={error ? colors.c43 : (bgColor ?? colors.c54)}
      style={style}
      header={
        <Header
          bgColor={headerProps.title ? colors.c43 : 'transparent'}
          {...headerProps}
          leftTitle={noScroll ? headerProps.leftTitle : leftTitle}
        />
      }
      backgroundImage={bgImg}
      backgroundImageStyle={bgStyle}
      replacement={placeholder}
      loadingIndicator={loading && <LLoading offsetTop={navigationBarHeight + top} color={colors.c10} />}
      scroll={noScroll ? false : {...scrollViewProps, onScroll}}
      foreground={absoluteView}
    >
      {children}
    </PageFrame>
  )
}
