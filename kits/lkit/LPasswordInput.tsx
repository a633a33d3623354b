import {getAriaLabel} from '@app/ui/ariaLabels'
import {TextField} from '@app/ui/TextField'
import {useState} from 'react'
import {type StyleProp, StyleSheet, type TextInputProps, type TextStyle, type ViewStyle} from 'react-native'
import {type LIconName, LKitIcon} from './LKitIcon'
import {useLTheme} from './LProvider'
import {LTouchableView} from './LTouchableView'

export interface LPasswordInputProps
  extends Omit<TextInputProps, 'value' | 'defaultValue' | 'onChangeText' | 'onFocus' | 'onBlur' | 'style'> {
  /** Initial text. Later changes are ignored. */
  value?: string | undefined
  onChangeText(text: string): void
  /** Pattern that new text must match, unless it's empty. */
  reg?: RegExp | undefined
  /** Whether typing is accepted. By default, it's rejected. */
  isEditTextInput?: boolean | undefined
  /** Whether to show a button that reveals and hides the text. An empty field never has one. */
  isPassword?: boolean | undefined
  /** Whether the text is hidden initially. */
  hidden?: boolean | undefined
  /** Has no effect. A field with text always has a clear button. */
  noClear?: boolean | undefined
  style?: StyleProp<ViewStyle>
  inputStyle?: StyleProp<TextStyle>
  onFocus?: (() => void) | undefined
  onBlur?: (() => void) | undefined
}

/** Uncontrolled input field for passwords and codes. */
export function LPasswordInput({
  value = '',
  onChangeText,
  reg,
  isEditTextInput,
  isPassword,
  hidden = false,
  noClear: _,
  style,
  inputStyle,
  maxLength,
  onFocus,
  onBlur,
  ...rest
}: LPasswordInputProps) {
  const {c21, c40, c42, c54} = useLTheme()
  const [text, setText] = useState(value)
  const [isHidden, setHidden] = useState(hidden)
  function change(next: string) {
    setText(next)
    onChangeText(next)
  }
  return (
    <TextField
      returnKeyType="done"
      {...rest}
      text={text}
      onChangeText={change}
      rules={{locked: !isEditTextInput, match: reg, maxLength}}
      secureTextEntry={isHidden}
      onFocus={() => onFocus?.()}
      onBlur={() => onBlur?.()}
      colors={{text: c40, placeholder: c42, selection: c21}}
      style={[styles.row, {backgroundColor: c54}, style]}
      inputStyle={inputStyle}
      trailing={
        text !== '' && (
          <>
            <IconButton
              name="iot_btn_delete"
              label={getAriaLabel('clear')}
              onPress={() => change('')}
              style={styles.clear}
            />
            {isPassword && (
              <IconButton
                name={isHidden ? 'levro_common_btn_invisible_h' : 'levro_common_btn_visible_h'}
                label={getAriaLabel(isHidden ? 'show' : 'hide')}
                onPress={() => setHidden(!isHidden)}
                style={styles.eye}
              />
            )}
          </>
        )
      }
    />
  )
}

interface IconButtonProps {
  name: LIconName
  /** Label for screen readers. */
  label: string
  onPress(): void
  style: ViewStyle
}

function IconButton({name, label, onPress, style}: IconButtonProps) {
  const {c41} = useLTheme()
  return (
    <LTouchableView aria-label={label} onPress={onPress} style={[styles.button, style]}>
      <LKitIcon name={name} size={19} color={c41} />
    </LTouchableView>
  )
}

const styles = StyleSheet.create({
  row: {height: 50, borderRadius: 8, paddingStart: 17},
  button: {height: '100%', justifyContent: 'center'},
  clear: {width: 30, alignItems: 'flex-end', marginEnd: 15},
  eye: {width: 40},
})
