import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {getSlop} from './getHitSlop'
import {defineGlyph} from './glyph'
import {tick} from './shapes'
import {type Throttle, Touchable} from './Touchable'

interface CheckMarkColors {
  fill: string
  tick: string
  ring: string
  empty?: string
}

/** Either the colors of the default check mark, or custom icons for both states. */
type CheckMarkLook =
  {colors: CheckMarkColors; marks?: undefined} | {marks: {checked: ReactNode; unchecked: ReactNode}; colors?: undefined}

export type AppCheckboxProps = CheckMarkLook & {
  checked: boolean
  /** Called with the new state. Without it, the checkbox is read-only. */
  onChange?: ((checked: boolean) => void) | undefined
  disabled?: boolean | undefined
  size?: number | undefined
  shape?: 'round' | 'square' | undefined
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
  const customMark = checked ? marks?.checked : marks?.unchecked
  return (
    <Touchable
      role="checkbox"
      aria-checked={checked}
      aria-disabled={disabled}
      aria-label={label}
      hitSlop={Math.max(10, getSlop(size))}
      throttle={throttle}
      elementId={elementId}
      testID={testID}
      disabled={disabled}
      onPress={onChange && (() => onChange(!checked))}
      style={[styles.row, style]}
    >
      {marks ? customMark : <CheckMark checked={checked} size={size} shape={shape} colors={colors} />}
      {children}
    </Touchable>
  )
}

interface CheckMarkProps {
  checked: boolean
  size: number
  shape: 'round' | 'square'
  colors: CheckMarkColors
}

function CheckMark({checked, size, shape, colors}: CheckMarkProps) {
  const borderRadius = shape === 'round' ? size / 2 : size / 5
  if (checked)
    return (
      <View style={{borderRadius, backgroundColor: colors.fill}}>
        <Tick size={size} color={colors.tick} />
      </View>
    )
  return (
    <View
      style={{
        width: size,
        height: size,
        borderRadius,
        borderWidth: 1,
        borderColor: colors.ring,
        backgroundColor: colors.empty,
      }}
    />
  )
}

const styles = StyleSheet.create({row: {flexDirection: 'row', alignItems: 'center'}})
