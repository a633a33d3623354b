import {AppCheckbox} from '@app/ui/AppCheckbox'
import {TextOrElement} from '@app/ui/TextOrElement'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native'
import {CheckedIcon, UncheckedIcon} from './LKitIcon'

export interface LabeledCheckBoxProps {
  checked: boolean
  onChange(checked: boolean): void
  text: ReactNode
  textColor: string
  themeColor: string
  elementId?: string | undefined
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** Checkbox with a label. Both can be tapped. */
export const LabeledCheckBox = ({text, textColor, themeColor, textStyle, ...props}: LabeledCheckBoxProps) => (
  <AppCheckbox
    {...props}
    label={typeof text === 'string' ? text : undefined}
    throttle
    mark={props.checked ? <CheckedIcon size={20} color={themeColor} /> : <UncheckedIcon size={20} />}
  >
    <TextOrElement color={textColor} style={[styles.text, textStyle]}>
      {text}
    </TextOrElement>
  </AppCheckbox>
)

const styles = StyleSheet.create({text: {flexShrink: 1, marginStart: 12, fontSize: 16}})
