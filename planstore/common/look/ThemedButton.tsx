/*
 * Gives the shared `Button` the plan store's colors: type and disabled state select styles for the
 * button and its label, which are then combined with the caller's. The type 'text' exists only
 * here and reaches `Button` as 'transparent'.
 */
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Button, type ButtonProps} from '@app/services/ui/Button'
import type {TextStyle, ViewStyle} from 'react-native'

type ThemedButtonType = NonNullable<ButtonProps['type']> | 'text'

export interface ThemedButtonProps extends Omit<ButtonProps, 'type'> {
  type?: ThemedButtonType
}

interface ButtonStyles {
  button?: ViewStyle
  label?: TextStyle
}

/** Button in the plan store's style, with paler colors while disabled. */
export function ThemedButton({
  type = 'primary',
  disabled = false,
  style,
  customButtonTextStyle,
  ...rest
}: ThemedButtonProps) {
  const {c10, c10_30, c41, c43} = usePluginTheme().colors
  // A type without an entry adds no styles. `default` and `text` get the same ones whether
  // disabled or not.
  const stylesByType: Partial<Record<ThemedButtonType, ButtonStyles>> = {
    primary: disabled ? {button: {backgroundColor: c10_30}} : {},
    ghost: disabled ? {button: {borderColor: c10_30}, label: {color: c10_30}} : {},
    default: {label: {color: c41}},
    text: {button: {backgroundColor: c43}, label: {color: c10}},
  }
  const typeStyles = stylesByType[type]
  // In a style array later entries win, so the caller's styles override those of the type.
  return (
    <Button
      {...rest}
      type={type === 'text' ? 'transparent' : type}
      disabled={disabled}
      style={[typeStyles?.button, style]}
      customButtonTextStyle={[{fontWeight: '600'}, typeStyles?.label, customButtonTextStyle]}
    />
  )
}
