import {useLeave} from '@app/runtime/plugin/useLeave'
import {getAriaLabel} from '@app/ui/ariaLabels'
import {NavBar} from '@app/ui/NavBar'
import {Touchable} from '@app/ui/Touchable'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {AgentIcon} from './AgentIcon'
import {useTheme} from './theme'

export interface HeaderProps {
  /** Text, or an element that is rendered as is. */
  title?: ReactNode
  /** Content after the back button. */
  left?: ReactNode
  right?: ReactNode
  noBack?: boolean
  iconName?: string
  iconColor?: string
  iconSize?: number
  leftImgStyle?: StyleProp<ViewStyle>
  elementId?: string
  bgColor?: string
  /** Whether the header floats over the page without a background. */
  absolute?: boolean
  /** Element that fills the header behind its items. */
  maskView?: ReactNode
  minWidth?: number
  style?: StyleProp<ViewStyle>
}

/** Header whose back button returns to the previous screen, or closes the plug-in from its first screen. */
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
  const leave = useLeave()
  return (
    <NavBar
      {...bar}
      background={bgColor ?? colors.c43}
      title={title}
      titleColor={colors.c40}
      sideMinWidth={minWidth}
      left={
        <>
          {!noBack && (
            <Touchable
              testID="header_back_click"
              aria-label={getAriaLabel('back')}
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
