import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {SheetButton} from '@app/ui/SheetButton'
import type {TouchableProps} from '@app/ui/Touchable'
import type {DimensionValue, StyleProp, TextStyle} from 'react-native'
import {getSecondaryButtonColors} from '../common/getSecondaryButtonColors'
import {getChildrenText} from './getChildrenText'

export interface ButtonProps extends Omit<TouchableProps, 'onPress' | 'ref'> {
  type?: 'primary' | 'border'
  size?: 'large' | 'small'
  width?: DimensionValue
  disabled?: boolean
  onPress?: (() => void) | undefined
  textStyle?: StyleProp<TextStyle>
}

/** Button that shows text children as its label and renders any other children as is. */
export function Button({type = 'primary', size = 'large', disabled, style, children, ...rest}: ButtonProps) {
  const {colors} = usePluginTheme()
  const look = type === 'border' ? getSecondaryButtonColors(colors) : {fill: colors.c10, text: colors.c107}
  const isSmall = size === 'small'
  return (
    <SheetButton
      {...rest}
      label={getChildrenText(children) ?? children}
      look={{...look, radius: 5, height: isSmall ? 33 : 44, fontSize: isSmall ? 13 : 15}}
      disabled={disabled}
      style={[isSmall && {paddingHorizontal: 20}, disabled && {opacity: 0.5}, style]}
    />
  )
}
