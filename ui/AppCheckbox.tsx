import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {defineGlyph} from './glyph'
import {tick} from './shapes'
import {type Throttle, Touchable} from './Touchable'

export interface AppCheckboxProps {
  checked: boolean
  /** Called with the new state. Without it, the checkbox is read-only. */
  onChange?: ((checked: boolean) => void) | undefined
  disabled?: boolean | undefined
  size?: number | undefined
  shape?: 'round' | 'square' | undefined
  colors: {fill: string; tick: string; ring: string; empty?: string}
  /** Custom icons for both states, in place of the default check mark. */
  marks?: {checked: ReactNode; unchecked: ReactNode} | undefined
  /** Label for screen readers. It isn't needed if the children are text. */
  label?: string | undefined
  throttle?: Throttle | undefined
  elementId?: string | undefined
  testID?: string | undefined
  style?: StyleProp<ViewStyle>
  /** Content after the check mark, which can be tapped as well. */
  children?: ReactNode
}

const Tick = defineGlyph({size: 20, parts: [{d: tick, stroke: 90, color: '#FFFFFF'}]})

export function AppCheckbox({
  checked,
  onChange,
  disabled,
  size = 20,
  shape = 'round',
  colors,
  marks,
  label,
  throttle = false,
  elementId,
  testID,
  style,
  children,
}: AppCheckboxProps) {
  const radius = shape === 'round' ? size / 2 : size / 5
  const plain = checked ? (
    <View style={{borderRadius: radius, backgroundColor: colors.fill}}>
      <Tick size={size} color={colors.tick} />
    </View>
  ) : (
    <View
      style={{
        width: size,
        height: size,
        borderRadius: radius,
        borderWidth: 1,
        borderColor: colors.ring,
        backgroundColor: colors.empty,
      }}
    />
  )
  return (
    <Touchable
      role="checkbox"
      aria-checked={checked}
      aria-disabled={disabled}
      aria-label={label}
      hitSlop={Math.max(10, (44 - size) / 2)}
      throttle={throttle}
      elementId={elementId}
      testID={testID}
      disabled={disabled}
      onPress={onChange && (() => onChange(!checked))}
      style={[styles.row, style]}
    >
      {marks ? (checked ? marks.checked : marks.unchecked) : plain}
      {children}
    </Touchable>
  )
}

const styles = StyleSheet.create({row: {flexDirection: 'row', alignItems: 'center'}})
