import {type Insets, Text, type TextProps} from 'react-native'
import {useRowActionProps} from './RowActions'
import {splitAccessibilityProps} from './splitAccessibilityProps'
import {type Throttle, Touchable} from './Touchable'
import {useTextStyle} from './useTextStyle'

export interface AppTextProps extends Omit<TextProps, 'onPress'> {
  size?: number | undefined
  color?: string | undefined
  /** Called when the text is tapped. Turns the text into a button. */
  onPress?: (() => void) | undefined
  /** Touch area around a pressable text. A number applies to all four sides. */
  hitSlop?: Insets | number | undefined
  throttle?: Throttle | undefined
  elementId?: string | undefined
}

/** Default `hitSlop`. A line of text is too low to tap, but there may be other controls beside it. */
const defaultHitSlop: Insets = {top: 16, bottom: 16, left: 4, right: 4}

/** Text whose size doesn't depend on the phone's font size setting. */
export function AppText({
  size,
  color,
  style,
  onPress,
  hitSlop = defaultHitSlop,
  throttle,
  elementId,
  ...rest
}: AppTextProps) {
  // Screen readers offer the actions of a row on each of its texts, too. `Touchable` adds them by itself.
  const actionProps = useRowActionProps()
  const textStyle = useTextStyle([size !== undefined && {fontSize: size}, color !== undefined && {color}, style])
  const defaultProps: TextProps = {
    allowFontScaling: false,
    // Android breaks words at soft hyphens only if hyphenation is enabled.
    android_hyphenationFrequency: String(rest.children).includes('\u00AD') ? 'normal' : undefined,
    lineBreakStrategyIOS: 'hangul-word',
  }
  if (!onPress) return <Text {...defaultProps} {...actionProps} {...rest} style={textStyle} />

  const {accessibilityProps, otherProps} = splitAccessibilityProps(rest)
  return (
    <Touchable {...accessibilityProps} onPress={onPress} hitSlop={hitSlop} throttle={throttle} elementId={elementId}>
      <Text {...defaultProps} {...otherProps} style={textStyle} />
    </Touchable>
  )
}
