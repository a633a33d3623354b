import {getAriaLabel} from '@app/ui/ariaLabels'
import {DirectedView} from '@app/ui/DirectedView'
import {TextField} from '@app/ui/TextField'
import {useOnChange} from '@app/ui/useOnChange'
import {useState} from 'react'
import {type StyleProp, StyleSheet, type TextInputProps, type TextStyle, type ViewStyle} from 'react-native'
import {FieldButton} from './FieldButton'
import {useLTheme} from './LProvider'
import {LText} from './LText'

export interface LInputProps
  extends Omit<TextInputProps, 'value' | 'defaultValue' | 'onChangeText' | 'onFocus' | 'onBlur' | 'style'> {
  /** Text in the field. Changing this prop replaces what the user has typed. */
  value?: string | undefined
  onChangeText?: ((text: string) => void) | undefined
  /** Returns a replacement for the typed text. If it returns undefined, the typed text is used. */
  _onPreChangeText?: ((text: string) => string | undefined) | undefined
  onClearText?: (() => void) | undefined
  /** Pattern that new text must match, even if it's empty. */
  rowReg?: RegExp | undefined
  /** Pattern that new text must not match. */
  reverseReg?: RegExp | undefined
  /** If false, all typing is rejected. */
  isEditTextInput?: boolean | undefined
  noClear?: boolean | undefined
  /** Whether to show the button that reveals and hides the text. */
  isPassword?: boolean | undefined
  /** Whether the text is hidden initially. */
  hidden?: boolean | undefined
  label?: string | undefined
  labelStyle?: StyleProp<TextStyle>
  errorText?: string | undefined
  errorTextStyle?: StyleProp<TextStyle>
  isRTL?: boolean | undefined
  /** Whether the keyboard's language is RTL. If so, text typed into an empty field is aligned right. */
  isRTLOfKeyboardLanguage?: boolean | undefined
  style?: StyleProp<ViewStyle>
  inputStyle?: StyleProp<TextStyle>
  onFocus?: (() => void) | undefined
  onBlur?: (() => void) | undefined
}

export function LInput({
  value,
  onChangeText,
  _onPreChangeText,
  onClearText,
  rowReg,
  reverseReg,
  isEditTextInput = true,
  noClear = false,
  isPassword,
  hidden = false,
  label,
  labelStyle,
  errorText,
  errorTextStyle,
  isRTL = false,
  isRTLOfKeyboardLanguage = false,
  style,
  inputStyle,
  maxLength,
  onFocus,
  onBlur,
  ...rest
}: LInputProps) {
  const {c10, c30, c40, c42, c52, c54a} = useLTheme()
  const [isHidden, setHidden] = useState(hidden)
  const defaultAlign = isRTL ? 'right' : 'left'
  const [text, setText] = useState(value ?? '')
  const [textAlign, setTextAlign] = useState<'left' | 'right'>()

  /** Replaces the text. The first text in an empty field is aligned for the keyboard's language. */
  function replaceText(next: string) {
    if (!text && next) setTextAlign(isRTLOfKeyboardLanguage ? 'right' : 'left')
    setText(next)
  }
  useOnChange(value, () => replaceText(value ?? ''))

  function change(next: string) {
    replaceText(next)
    onChangeText?.(next)
  }
  function clear() {
    change('')
    onClearText?.()
  }
  return (
    // Always laid out LTR, because phones swap "left" and "right" in RTL layouts.
    <DirectedView rtl={false} style={styles.column}>
      {label ? (
        <LText size={16} color={c40} style={[styles.label, {textAlign: defaultAlign}, labelStyle]}>
          {label}
        </LText>
      ) : null}
      <TextField
        returnKeyType="done"
        aria-label={label}
        {...rest}
        text={text}
        onChangeText={change}
        rules={{
          locked: !isEditTextInput,
          match: rowReg,
          matchEmpty: true,
          refuse: reverseReg,
          rewrite: _onPreChangeText,
          maxLength,
        }}
        secureTextEntry={isHidden}
        onFocus={() => onFocus?.()}
        onBlur={() => onBlur?.()}
        colors={{text: c40, placeholder: c52, selection: c10}}
        style={[
          styles.box,
          isRTL && styles.reversed,
          {backgroundColor: c54a, borderColor: errorText ? c30 : c54a},
          style,
        ]}
        inputStyle={[{textAlign: textAlign ?? defaultAlign}, inputStyle]}
        trailing={
          <>
            {!noClear && text !== '' && (
              <FieldButton name="icon_input_delete" label={getAriaLabel('clear')} color={c42} onPress={clear} />
            )}
            {isPassword && (
              <FieldButton
                name={isHidden ? 'icon_open_small' : 'icon_close_small'}
                label={getAriaLabel(isHidden ? 'show' : 'hide')}
                color={c42}
                onPress={() => setHidden(!isHidden)}
              />
            )}
          </>
        }
      />
      {errorText ? (
        <LText role="alert" size={14} color={c30} style={[styles.error, {textAlign: defaultAlign}, errorTextStyle]}>
          {errorText}
        </LText>
      ) : null}
    </DirectedView>
  )
}

const styles = StyleSheet.create({
  column: {width: '100%'},
  label: {lineHeight: 24, marginBottom: 4},
  box: {minHeight: 50, borderWidth: 1, borderRadius: 10, paddingHorizontal: 15, gap: 10},
  reversed: {flexDirection: 'row-reverse'},
  error: {lineHeight: 21, marginTop: 8},
})
