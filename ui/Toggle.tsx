import {type StyleProp, Switch, type SwitchProps, type ViewStyle} from 'react-native'

export interface ToggleProps extends Omit<SwitchProps, 'value' | 'onValueChange' | 'onChange' | 'style'> {
  checked: boolean
  /** Called with the requested state. The switch itself always shows `checked`. */
  onChange?: ((checked: boolean) => void) | undefined
  color?: string | undefined
  offColor?: string | undefined
  label?: string | undefined
  style?: StyleProp<ViewStyle>
}

// Color of the thumb while the switch is on. Only the browser's `Switch` has this prop.
const browserThumb = {activeThumbColor: '#FFFFFF'} as object

export function Toggle({
  checked,
  onChange,
  color = '#4dd865',
  offColor = '#D9D9D9',
  'aria-label': ariaLabel,
  label = ariaLabel,
  id,
  ...rest
}: ToggleProps) {
  return (
    <Switch
      thumbColor="#FFFFFF"
      ios_backgroundColor={offColor}
      trackColor={{true: color, false: offColor}}
      // On phones, `Switch` ignores `aria-label` and `id`, so use the native props.
      accessibilityLabel={label}
      nativeID={id}
      {...browserThumb}
      {...rest}
      value={checked}
      onValueChange={onChange}
    />
  )
}
