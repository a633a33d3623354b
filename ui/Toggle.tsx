import {type StyleProp, Switch, type SwitchProps, type ViewStyle} from 'react-native'

export interface ToggleProps extends Omit<SwitchProps, 'value' | 'onValueChange' | 'onChange' | 'style'> {
  checked: boolean
  /** Asked to take the new state; the switch shows only what `checked` says. */
  onChange?: ((checked: boolean) => void) | undefined
  color?: string | undefined
  offColor?: string | undefined
  label?: string | undefined
  style?: StyleProp<ViewStyle>
}

// Only the browser's switch knows the colour of a thumb that is on.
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
      // By their names on phones: a switch knows no others.
      accessibilityLabel={label}
      nativeID={id}
      {...browserThumb}
      {...rest}
      value={checked}
      onValueChange={onChange}
    />
  )
}
