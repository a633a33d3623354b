import type {ColorTokens} from '@app/runtime/theme/getColors'
import {SheetButton} from '@app/ui/SheetButton'
import type {TouchableProps} from '@app/ui/Touchable'
import type {ReactNode} from 'react'
import type {StyleProp, TextStyle} from 'react-native'
import {useTheme} from './theme'

export interface ButtonProps extends Pick<TouchableProps, 'onPress' | 'elementId' | 'style' | 'testID'> {
  type?: 'primary' | 'border'
  size?: 'large' | 'small'
  width?: number
  disabled?: boolean
  textStyle?: StyleProp<TextStyle>
  /** Colors to use instead of the theme's. */
  initColors?: ColorTokens
  /** Text, or an element that is rendered as is. */
  children?: ReactNode
}

export function Button({type = 'primary', size, disabled, style, initColors, children, ...rest}: ButtonProps) {
  const theme = useTheme()
  const colors = initColors ?? theme.colors
  const look =
    type === 'border' ? {fill: colors.c43, border: colors.c41, text: colors.c40} : {fill: colors.c10, text: colors.c107}
  return (
    <SheetButton
      label={children}
      look={{...look, borderWidth: 0.5, height: size === 'small' ? 36 : 44, radius: 5, fontSize: 15}}
      disabled={disabled}
      style={[disabled && {opacity: 0.3}, style]}
      {...rest}
    />
  )
}
