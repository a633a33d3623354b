import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {getAriaLabel} from '@app/ui/ariaLabels'
import {TextField, type TextFieldProps} from '@app/ui/TextField'
import {type ComponentRef, useEffect, useRef} from 'react'
import {StyleSheet, type TextInput} from 'react-native'
import {Image} from '../common/Image'
import {getKitImage} from './getKitImage'
import {inlineImages} from './inlineImages'

export interface InputProps
  extends Omit<TextFieldProps, 'text' | 'onChangeText' | 'rules' | 'colors' | 'trailing' | 'rtl' | 'ref'> {
  value: string
  /** Called when the text changes, unless `reg` rejects the change. */
  onChangeText(text: string): void
  /** Pattern that new text must match, unless it's empty. */
  reg?: RegExp | undefined
  /** The field loses focus whenever this value changes. */
  blur?: unknown
}

// Characters removed from the input because they have a special meaning in the URLs that pass text to the host.
const reservedCharacters = /['"\\&={}+?%]/g

export function Input({value, onChangeText, reg, blur, style, ...rest}: InputProps) {
  const {colors, isRTL} = usePluginTheme()
  const field = useRef<ComponentRef<typeof TextInput>>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the effect runs whenever `blur` changes
  useEffect(() => field.current?.blur(), [blur])
  return (
    <TextField
      {...rest}
      ref={field}
      text={value}
      onChangeText={onChangeText}
      rules={{match: reg, strip: reservedCharacters}}
      colors={{text: colors.c40, placeholder: colors.c52, selection: colors.c32}}
      rtl={isRTL}
      trailing={
        value !== '' && (
          <Image
            source={getKitImage('common_popover_empty')}
            fallback={inlineImages.clear}
            size={24}
            throttle={false}
            aria-label={getAriaLabel('clear')}
            onPress={() => onChangeText('')}
            style={styles.clear}
          />
        )
      }
      style={[styles.row, style]}
    />
  )
}

const styles = StyleSheet.create({row: {height: 44, paddingStart: 20}, clear: {margin: 12}})
