import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {getAriaLabel} from '@app/ui/ariaLabels'
import {TextField} from '@app/ui/TextField'
import type {ReactNode} from 'react'
import {
  type FocusEvent,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import {KitIcon} from './icons/KitIcon'
import {TouchableView} from './TouchableView'

export interface InputProps
  extends Omit<TextInputProps, 'value' | 'onChangeText' | 'style' | 'onFocus' | 'onBlur' | 'maxLength'> {
  value?: string
  onChangeText(text: string): void
  /** Pattern that the text must match. Other input is ignored, except for an empty string. */
  reg?: RegExp
  clearable?: boolean
  maxLength?: number
  /** Additional buttons after the clear button. */
  buttons?: ReactNode
  /** Unlike those of `TextInput`, these handlers receive only the `nativeEvent`. */
  onFocus?: (nativeEvent: FocusEvent['nativeEvent']) => void
  onBlur?: (nativeEvent: FocusEvent['nativeEvent']) => void
  inputStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
}

/** Controlled single-line text field with a clear button. */
export function Input({
  value = '',
  onChangeText,
  reg,
  clearable = true,
  maxLength,
  buttons,
  onFocus,
  onBlur,
  inputStyle,
  style,
  ...field
}: InputProps) {
  const {colors, isRTL} = usePluginTheme()
  const change = (text: string) => {
    // Unlike `test`, `search` always starts at the beginning, even if the pattern has the `g` flag.
    const isAllowed = !text || !reg || text.search(reg) >= 0
    if (isAllowed) onChangeText(text)
  }
  return (
    <TextField
      {...field}
      text={value}
      onChangeText={change}
      rules={{maxLength}}
      onFocus={event => onFocus?.(event.nativeEvent)}
      onBlur={event => onBlur?.(event.nativeEvent)}
      rtl={isRTL}
      colors={{text: colors.c40, placeholder: colors.c41, selection: colors.c10}}
      inputStyle={inputStyle}
      style={[styles.row, style]}
      trailing={
        <>
          {clearable && value.trim() !== '' && (
            <TouchableView
              elementId="vas_AddContact_clearInput_553ff9"
              aria-label={getAriaLabel('clear')}
              hitSlop={10}
              onPress={() => onChangeText('')}
            >
              <KitIcon name="btn_input_del" size={25} />
            </TouchableView>
          )}
          {buttons}
        </>
      }
    />
  )
}

const styles = StyleSheet.create({row: {height: 44, paddingStart: 20, paddingEnd: 10, gap: 8}})
