import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Button, type ButtonProps} from '@app/services/ui/Button'

export interface ThemedButtonProps extends Omit<ButtonProps, 'type'> {
  type?: ButtonProps['type'] | 'text'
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
  const looks: Record<string, {body?: object; label?: object}> = {
    primary: disabled ? {body: {backgroundColor: c10_30}} : {},
    ghost: disabled ? {body: {borderColor: c10_30}, label: {color: c10_30}} : {},
    default: {label: {color: c41}},
    text: {body: {backgroundColor: c43}, label: {color: c10}},
  }
  return (
    <Button
      {...rest}
      type={type === 'text' ? 'transparent' : type}
      disabled={disabled}
      style={[looks[type]?.body, style]}
      customButtonTextStyle={[{fontWeight: '600'}, looks[type]?.label, customButtonTextStyle]}
    />
  )
}
