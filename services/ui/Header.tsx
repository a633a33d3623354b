import {useBackGuard} from '@app/runtime/plugin/useBackGuard'
import {useLeave} from '@app/runtime/plugin/useLeave'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {getAriaLabel} from '@app/ui/ariaLabels'
import {NavBar} from '@app/ui/NavBar'
import {useNavigation} from '@react-navigation/native'
import type {ReactNode} from 'react'
import {type LayoutChangeEvent, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import {IconHeaderBack} from './icons/glyphs'
import {TouchableView} from './TouchableView'

export interface HeaderProps {
  title?: ReactNode
  left?: ReactNode
  right?: ReactNode
  /** "white", "#fff" and "#FFF" stand for the theme's card color. */
  bgColor?: string
  /** Whether the header lies over the content, with `absoluteBg` as its background. */
  absolute?: boolean
  absoluteBg?: string
  noBack?: boolean
  /**
   * Called instead of going back when the back arrow is tapped. The phone's back button doesn't call it. Use
   * `useBackGuard` for that.
   */
  onBackPress?: () => void
  /** Called when the phone's back button closes the plug-in from this screen. */
  onBackGesture?: () => void
  backIconColor?: string
  /** Style of the back button. It doesn't apply to `left`. */
  leftStyle?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
  rightStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  onLayout?: (event: LayoutChangeEvent) => void
  /** Rendered below the row with the title. */
  children?: ReactNode
}

const whiteColors = ['white', '#fff', '#FFF']

/** Header of a screen. Its arrow goes back one screen, or closes the plug-in on the first screen. */
export function Header({
  title = '',
  left,
  right,
  bgColor = 'white',
  absolute = false,
  absoluteBg = 'transparent',
  noBack = false,
  onBackPress,
  onBackGesture,
  backIconColor,
  leftStyle,
  titleStyle,
  rightStyle,
  style,
  onLayout,
  children,
}: HeaderProps) {
  const {colors, isRTL} = usePluginTheme()
  const leave = useLeave()
  const themedBgColor = whiteColors.includes(bgColor) ? colors.c43 : bgColor
  const back = !noBack && (
    <TouchableView
      testID="header-back"
      elementId="base_navigationback_0aa2dc"
      aria-label={getAriaLabel('back')}
      hitSlop={6}
      onPress={onBackPress ?? leave}
      style={[styles.back, leftStyle]}
    >
      <IconHeaderBack size={32} color={backIconColor || colors.c40} style={isRTL && styles.mirrored} />
    </TouchableView>
  )
  return (
    <View
      onLayout={onLayout}
      style={[absolute && styles.above, {backgroundColor: absolute ? absoluteBg : themedBgColor}, style]}
    >
      <NavBar
        background="transparent"
        title={title}
        titleColor={colors.c40}
        rtl={isRTL}
        left={
          <>
            {back}
            {left}
          </>
        }
        right={right}
        sideMinWidth={noBack ? 0 : 40}
        titleStyle={titleStyle}
        rightStyle={rightStyle}
        style={styles.bar}
      />
      {children}
      {onBackGesture && <CloseListener onClose={onBackGesture} />}
    </View>
  )
}

/** Calls `onClose` when the phone's back button closes the plug-in, without keeping it from doing so. */
function CloseListener({onClose}: {onClose(): void}) {
  const navigation = useNavigation()
  useBackGuard(() => {
    if (!navigation.canGoBack()) onClose()
    return false
  })
  return null
}

const styles = StyleSheet.create({
  above: {position: 'absolute', top: 0, start: 0, end: 0, zIndex: 1},
  bar: {paddingHorizontal: 12},
  back: {width: 32, height: 44, marginEnd: 8, justifyContent: 'center'},
  mirrored: {transform: [{scaleX: -1}]},
})
