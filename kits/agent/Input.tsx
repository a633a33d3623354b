import type {ColorTokens} from '@app/runtime/theme/getColors'
import {getAriaLabel} from '@app/ui/ariaLabels'
import {TextField, type TextFieldProps} from '@app/ui/TextField'
import {Touchable} from '@app/ui/Touchable'
import {useState} from 'react'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {AgentIcon} from './AgentIcon'
import {useTheme} from './theme'

export interface InputProps
  extends Omit<TextFieldProps, 'text' | 'onChangeText' | 'rules' | 'colors' | 'trailing' | 'onFocus' | 'onBlur'> {
  /** Initial text of the field. Later values only determine whether the clear button is shown. */
  value: string
  onChangeText(text: string): void
  /** Pattern that every non-empty text must match. */
  reg?: RegExp
  maxLength?: number
  noClear?: boolean
  onFocus?: () => void
  onBlur?: () => void
  clearStyle?: StyleProp<ViewStyle>
  /** Colors to use instead of the theme's. */
  initColors?: ColorTokens
}

export function Input({
  value,
  onChangeText,
  reg,
  maxLength,
  multiline = false,
  noClear,
  onFocus,
  onBlur,
  clearStyle,
  initColors,
  ...rest
}: InputProps) {
  const theme = useTheme()
  const colors = initColors ?? theme.colors
  const [text, setText] = useState(value)
  const hasParentText = value !== ''
  const canClear = hasParentText && !multiline && !noClear
  const changeText = (next: string) => {
    setText(next)
    onChangeText(next)
  }
  return (
    <TextField
      {...rest}
      multiline={multiline}
      text={text}
      onChangeText={changeText}
      rules={{match: reg, maxLength}}
      colors={{text: colors.c40, placeholder: colors.c42, selection: colors.c32}}
      onFocus={() => onFocus?.()}
      onBlur={() => onBlur?.()}
      trailing={
        canClear && (
          <Touchable
            aria-label={getAriaLabel('clear')}
            elementId="ZUZedoz_clearInput_dwj1g6"
            onPress={() => changeText('')}
            style={[styles.clear, {backgroundColor: colors.c42}, clearStyle]}
          >
            <AgentIcon name="common_nav_cancel" size={16} color={colors.c43} />
          </Touchable>
        )
      }
    />
  )
}

const styles = StyleSheet.create({
  clear: {
    width: 20,
    height: 20,
    borderRadius: 10,
    marginHorizontal: 15,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
