import {useLeave} from '@app/runtime/plugin/useLeave'
import {NavBar} from '@app/ui/NavBar'
import {spoken} from '@app/ui/spoken'
import {Touchable} from '@app/ui/Touchable'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {AgentIcon} from './AgentIcon'
import {useTheme} from './theme'

export interface HeaderProps {
  /** A text, or an element that is drawn unchanged. */
  title?: ReactNode
  /** After the back button. */
  left?: ReactNode
  right?: ReactNode
  noBack?: boolean
  iconName?: string
  iconColor?: string
  iconSize?: number
  leftImgStyle?: StyleProp<ViewStyle>
  elementId?: string
  bgColor?: string
  /** Floats over the page, without a fill. */
  absolute?: boolean
  /** Fills the bar behind its items. */
  maskView?: ReactNode
  minWidth?: number
  style?: StyleProp<ViewStyle>
}

/** The bar at the top. Its button goes back one page, or closes the plug-in from its first page. */
export function Header({
  title = '',
  left,
  right,
  noBack,
  iconName,
  iconColor,
  iconSize,
  leftImgStyle,
  elementId,
  bgColor,
  minWidth = 100,
  ...bar
}: HeaderProps) {
  const {colors} = useTheme()
  const insets = useSafeAreaInsets()
  const leave = useLeave()
  return (
    <NavBar
      {...bar}
      insetTop={insets.top}
      background={bgColor ?? colors.c43}
      title={title}
      titleColor={colors.c40}
      sideMinWidth={minWidth}
      left={
        <>
          {!noBack && (
            <Touchable
              testID="header_back_click"
              aria-label={spoken('back')}
              elementId={elementId}
              onPress={leave}
              style={styles.back}
            >
              <AgentIcon name={iconName} color={iconColor} size={iconSize} style={leftImgStyle} />
            </Touchable>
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
  back: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center'},
  right: {paddingRight: 4},
})
