import {Gradient} from '@app/ui/Gradient'
import {type StyleProp, StyleSheet, type TextStyle} from 'react-native'
import {useLTheme} from './LProvider'
import {LText} from './LText'
import {LTouchableView, type LTouchableViewProps} from './LTouchableView'

export interface LButtonProps extends Omit<LTouchableViewProps, 'children'> {
  /** "primary" is filled, all other types are outlined. */
  type?: 'primary' | 'border' | 'borderGray' | (string & {}) | undefined
  /** If null, the button has neither a fixed height nor rounded corners. */
  size?: 'l' | 'm' | 's' | 'xs' | (string & {}) | null | undefined
  text?: string | undefined
  textStyle?: StyleProp<TextStyle>
  /** Gradient colors of a primary button, from left to right. */
  colors?: readonly string[] | undefined
}

const sizes: Record<string, {height: number; fontSize: number}> = {
  l: {height: 40, fontSize: 15},
  m: {height: 35, fontSize: 15},
  s: {height: 30, fontSize: 13},
}
const smallest = {height: 22, fontSize: 12}

/** Pill-shaped button. */
export function LButton({
  type = 'primary',
  size = 'm',
  text,
  textStyle,
  colors,
  disabled,
  style,
  ...rest
}: LButtonProps) {
  const {c10, c10_10, c10_30, c40, c41, c107} = useLTheme()
  const {height, fontSize} = size ? (sizes[size] ?? smallest) : {height: undefined, fontSize: 15}
  const roundStyle = height !== undefined && {borderRadius: height / 2}
  const paddingStyle = height !== undefined && {paddingHorizontal: height / 2}
  if (type === 'primary') {
    const alpha = disabled ? 0.4 : 1
    const fill = colors ?? [`rgba(241, 141, 0, ${alpha})`, `rgba(255, 196, 102, ${alpha})`]
    return (
      <LTouchableView {...rest} disabled={disabled} style={[{height}, roundStyle, style]}>
        <Gradient angle={90} colors={fill} style={[styles.fill, roundStyle, paddingStyle]}>
          <LText size={fontSize} color={c107} style={[styles.label, textStyle]}>
            {text}
          </LText>
        </Gradient>
      </LTouchableView>
    )
  }
  const look =
    type === 'borderGray'
      ? {text: c40, border: c41, fill: 'rgba(0,0,0,0)'}
      : {text: c10, border: disabled ? c10_30 : c10, fill: c10_10}
  return (
    <LTouchableView
      {...rest}
      disabled={disabled}
      style={[
        styles.bordered,
        {height, borderColor: look.border, backgroundColor: look.fill},
        roundStyle,
        paddingStyle,
        disabled && styles.dimmed,
        style,
      ]}
    >
      <LText size={fontSize} color={look.text} style={[styles.label, disabled && styles.dimmed, textStyle]}>
        {text}
      </LText>
    </LTouchableView>
  )
}

const styles = StyleSheet.create({
  fill: {width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center'},
  bordered: {alignItems: 'center', justifyContent: 'center', borderWidth: StyleSheet.hairlineWidth},
  dimmed: {opacity: 0.4},
  label: {textAlign: 'center'},
})
