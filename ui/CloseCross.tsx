import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import type {Throttle} from './createTouchable'
import {defineGlyph} from './glyph'
import {cross} from './shapes'
import {spoken} from './spoken'
import {Touchable} from './Touchable'

export interface CloseCrossProps {
  color: string
  size?: number | undefined
  onPress?: (() => void) | undefined
  throttle?: Throttle | undefined
  elementId?: string | undefined
  /** Style of the touch area. */
  style?: StyleProp<ViewStyle>
}

const Cross = defineGlyph({size: 25, parts: cross.map(d => ({d, color: '#2C2C2C', stroke: 72}))})

/** Button with a cross that closes a sheet or dialog. */
export const CloseCross = ({color, size = 25, onPress, style, ...rest}: CloseCrossProps) => (
  <Touchable
    {...rest}
    aria-label={spoken('close')}
    hitSlop={Math.max(8, (44 - size) / 2)}
    onPress={() => onPress?.()}
    style={[styles.area, style]}
  >
    <Cross size={size} color={color} />
  </Touchable>
)

const styles = StyleSheet.create({area: {alignItems: 'center', justifyContent: 'center'}})
