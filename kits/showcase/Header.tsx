import {useLeave} from '@app/runtime/plugin/useLeave'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {getAriaLabel} from '@app/ui/ariaLabels'
import {NavBar} from '@app/ui/NavBar'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {BackArrowIcon} from './icons'
import {TouchableView} from './TouchableView'

export interface HeaderProps {
  /** A string, or an element that is rendered as is. */
  title?: ReactNode
  type?: 'black' | 'white' | undefined
  bgColor?: string | undefined
  /** Whether the header floats over the content and is transparent. */
  absolute?: boolean | undefined
  style?: StyleProp<ViewStyle>
  noBack?: boolean | undefined
  /** Called instead of going back. */
  onBackPress?: (() => void) | undefined
  backButtonElementId?: string | undefined
  leftIconColor?: string | undefined
  /** Style of the back arrow. */
  leftImgStyle?: StyleProp<ViewStyle>
  /** Element next to the back button. */
  left?: ReactNode
  right?: ReactNode
  /** Background element that fills the header. */
  maskView?: ReactNode
}

/** Header of a screen, with a back button by default. */
export function Header({
  title = '',
  type = 'black',
  bgColor,
  noBack,
  onBackPress,
  backButtonElementId = 'base_navigationback_0aa2dc',
  leftIconColor,
  leftImgStyle,
  left,
  right,
  ...bar
}: HeaderProps) {
  const {colors} = usePluginTheme()
  const goBack = useLeave()
  return (
    <NavBar
      {...bar}
      background={bgColor ?? colors.c43}
      title={title}
      titleColor={type === 'black' ? colors.c40 : colors.c43}
      titleStyle={styles.title}
      isCentered={false}
      sideMinWidth={{left: 47, right: 100}}
      left={
        <>
          {!noBack && (
            <TouchableView
              testID="goBackButton"
              aria-label={getAriaLabel('back')}
              elementId={backButtonElementId}
              hitSlop={8}
              onPress={onBackPress ?? goBack}
              style={styles.back}
            >
              <BackArrowIcon size={32} color={leftIconColor ?? colors.c40} style={leftImgStyle} />
            </TouchableView>
          )}
          {left}
        </>
      }
      right={right}
      rightStyle={styles.right}
    />
  )
}

const styles = StyleSheet.create({
  title: {fontWeight: '500'},
  back: {marginStart: 12},
  right: {paddingEnd: 4},
})
