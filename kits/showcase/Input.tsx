/*
 * Renders a themed text field on top of `TextField`, which gets `reg` as its `match` rule. The
 * text is controlled: typing and clearing both report through `onChangeText`, and the caller has
 * to pass the new text back as `value`. `ClearButton` picks its icon by color mode and leaves the
 * clearing itself to `Input`.
 */
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {getAriaLabel} from '@app/ui/ariaLabels'
import {TextField, type TextFieldProps} from '@app/ui/TextField'
import {StyleSheet} from 'react-native'
import {Image} from './Image'
import {ClearIcon} from './icons'
import {TouchableView} from './TouchableView'
import {useImages} from './useImages'

export interface InputProps
  extends Omit<
    TextFieldProps,
    'text' | 'onChangeText' | 'rules' | 'colors' | 'trailing' | 'rtl' | 'onFocus' | 'onBlur'
  > {
  value: string
  /** Called when the text changes, unless `reg` rejects the change. */
  onChangeText(text: string): void
  /** Pattern that new text must match, unless it's empty. */
  reg?: RegExp | undefined
  noClear?: boolean | undefined
  /**
   * Called without arguments, because `Input` wraps it and drops whatever `TextField` passes.
   */
  onFocus?: (() => void) | undefined
  onBlur?: (() => void) | undefined
}

export function Input({value, onChangeText, reg, noClear, onFocus, onBlur, style, ...rest}: InputProps) {
  const {colors, isRTL} = usePluginTheme()
  // `multiline` is read from `rest` instead of being destructured, so that it still reaches
  // `TextField`. A single-line '12' gets the button, '' doesn't. The button calls
  // `onChangeText('')` directly.
  const canClear = value !== '' && !rest.multiline && !noClear
  return (
    <TextField
      {...rest}
      text={value}
      onChangeText={onChangeText}
      rules={{match: reg}}
      colors={{text: colors.c40, placeholder: colors.c42, selection: '#1246ff'}}
      rtl={isRTL}
      onFocus={() => onFocus?.()}
      onBlur={() => onBlur?.()}
      trailing={canClear && <ClearButton onPress={() => onChangeText('')} />}
      style={[styles.row, style]}
    />
  )
}

function ClearButton({onPress}: {onPress(): void}) {
  const {darkMode} = usePluginTheme()
  const [images] = useImages()
  // The remote image is designed for light mode, so dark mode uses a local icon.
  if (!darkMode)
    return <Image source={images.commonListiconEmpty} size={20} aria-label={getAriaLabel('clear')} onPress={onPress} />
  return (
    <TouchableView aria-label={getAriaLabel('clear')} onPress={onPress}>
      <ClearIcon />
    </TouchableView>
  )
}

const styles = StyleSheet.create({row: {height: 44, paddingStart: 20}})
