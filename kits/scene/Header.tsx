import {useLeave} from '@app/runtime/plugin/useLeave'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {getAriaLabel} from '@app/ui/ariaLabels'
import {NavBar} from '@app/ui/NavBar'
import {Touchable} from '@app/ui/Touchable'
import type {ReactNode} from 'react'
import {type ImageStyle, type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native'
import {Image} from '../common/Image'
import {inlineImages} from './inlineImages'
import {Text} from './Text'

export interface HeaderProps {
  /** A string, or an element that is rendered as is. */
  title?: ReactNode
  type?: 'black' | 'white' | undefined
  /** Title next to the back button. */
  leftTitle?: string | undefined
  leftTextStyle?: StyleProp<TextStyle>
  /** Style of the back arrow. Screens use it to mirror the arrow in RTL languages, which the header doesn't do. */
  leftImgStyle?: StyleProp<ImageStyle>
  left?: ReactNode
  right?: ReactNode
  noBack?: boolean | undefined
  /** Called instead of going back. */
  onBackPress?: (() => void) | undefined
  bgColor?: string | undefined
  /** Whether the header floats over the content and is transparent. */
  absolute?: boolean | undefined
  /** Background element that fills the header. */
  maskView?: ReactNode
  isRTL?: boolean | undefined
  style?: StyleProp<ViewStyle>
}

/** Header of a screen, with a back button by default. */
export function Header({
  title = '',
  type = 'black',
  leftTitle,
  leftTextStyle,
  leftImgStyle,
  left,
  right,
  noBack,
  onBackPress,
  bgColor,
  isRTL,
  ...bar
}: HeaderProps) {
  const {colors, isRTL: isAppRTL} = usePluginTheme()
  const goBack = useLeave()
  const hasTitle = Boolean(title)
  return (
    <NavBar
      {...bar}
      background={bgColor ?? colors.c43}
      title={title}
      titleColor={type === 'black' ? colors.c40 : colors.c43}
      rtl={isRTL || isAppRTL}
      sideMinWidth={64}
      leftStyle={!hasTitle && styles.wide}
      left={
        <>
          {!noBack && (
            <Touchable
              testID="backPress"
              aria-label={getAriaLabel('back')}
              elementId="base_navigationback_0aa2dc"
              onPress={onBackPress ?? goBack}
            >
              <Image
                // The tint hides the image's own color, so the choice only matters if `leftImgStyle` removes the tint.
                source={type === 'black' ? inlineImages.backBlack : inlineImages.backWhite}
                style={[{tintColor: colors.c40}, leftImgStyle]}
              />
            </Touchable>
          )}
          {leftTitle ? (
            <Text numberOfLines={1} size={17} style={[styles.leftTitle, hasTitle && styles.narrow, leftTextStyle]}>
              {leftTitle}
            </Text>
          ) : null}
          {left}
        </>
      }
      right={right}
      rightStyle={styles.right}
    />
  )
}

const styles = StyleSheet.create({
  wide: {flexGrow: 1, flexShrink: 1},
  leftTitle: {flexShrink: 1, fontWeight: 'bold'},
  narrow: {maxWidth: 56},
  right: {paddingEnd: 12},
})
