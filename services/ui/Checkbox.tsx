import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppCheckbox} from '@app/ui/AppCheckbox'
import {lighten} from '@app/ui/lighten'
import {TextOrElement} from '@app/ui/TextOrElement'
import {type ReactNode, useState} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {KitIcon} from './icons/KitIcon'

export interface CheckboxProps {
  /** Lets the parent control the checkbox. If undefined, the checkbox keeps its own state. */
  checked?: boolean
  defaultChecked?: boolean
  disabled?: boolean
  onChange?: (event: {target: {checked: boolean}}) => void
  size?: number
  checkedColor?: string
  unCheckColor?: string
  type?: 'circular' | 'square'
  style?: StyleProp<ViewStyle>
  wrapperStyle?: StyleProp<ViewStyle>
  elementId?: string
  testID?: string
  /** Accessibility label, needed if the children aren't a string. */
  label?: string
  /** Custom icons for the two states, instead of the default ones. */
  marks?: {checked: ReactNode; unchecked: ReactNode}
  children?: ReactNode
}

export function Checkbox({
  checked,
  defaultChecked = false,
  disabled = false,
  onChange,
  size = 20,
  checkedColor,
  unCheckColor,
  type = 'circular',
  style,
  wrapperStyle,
  elementId,
  testID,
  label,
  marks,
  children,
}: CheckboxProps) {
  const {colors} = usePluginTheme()
  const [own, setOwn] = useState(defaultChecked)
  const side = size || 20
  const isRound = type === 'circular'
  const fill = checkedColor ?? (isRound ? colors.c10 : '#00B26B')
  const change = (next: boolean) => {
    if (checked === undefined) setOwn(next)
    onChange?.({target: {checked: next}})
  }
  const on = (
    <KitIcon
      name={isRound ? 'common_large_checkbox_seleted' : 'checkbox_square_selected'}
      size={side}
      color={[isRound && disabled ? lighten(fill, 0.7) : fill, colors.c43]}
      style={style}
    />
  )
  const off = (
    <View style={isRound && disabled && {borderRadius: side / 2, backgroundColor: colors.c113}}>
      <KitIcon
        name={isRound ? 'common_large_checkbox_normal' : 'checkbox_square_normal'}
        size={side}
        color={unCheckColor ?? (isRound ? colors.c52 : colors.c42)}
        style={style}
      />
    </View>
  )
  return (
    <AppCheckbox
      checked={checked ?? own}
      onChange={change}
      disabled={disabled}
      size={side}
      colors={{fill, tick: colors.c43, ring: colors.c52}}
      marks={marks ?? {checked: on, unchecked: off}}
      label={label ?? (typeof children === 'string' ? children : undefined)}
      elementId={elementId}
      testID={testID}
      style={wrapperStyle}
    >
      <TextOrElement color={colors.c40} style={styles.label}>
        {children}
      </TextOrElement>
    </AppCheckbox>
  )
}

const styles = StyleSheet.create({label: {marginStart: 8, flexShrink: 1}})
