import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {getAriaLabel} from './ariaLabels'
import {getSlop} from './getHitSlop'
import {defineGlyph} from './glyph'
import {cross} from './shapes'
import {type Throttle, Touchable} from './Touchable'

export interface CloseButtonProps {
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
export const CloseButton = ({color, size = 25, onPress, style, ...rest}: CloseButtonProps) => (
  <Touchable
    {...rest}
    aria-label={getAriaLabel('close')}
    hitSlop={Math.max(8, getSlop(size))}
    onPress={() => onPress?.()}
    style={[styles.area, style]}
  >
    <Cross size={size} color={color} />
  </Touchable>
)

const styles = StyleSheet.create({area: {alignItems: 'center', justifyContent: 'center'}})
