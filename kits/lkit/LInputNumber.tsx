import {getAriaLabel} from '@app/ui/ariaLabels'
import {useOnChange} from '@app/ui/useOnChange'
import {useState} from 'react'
import {StyleSheet, TextInput, View} from 'react-native'
import {type LIconName, LKitIcon} from './LKitIcon'
import {LTouchableView} from './LTouchableView'
import {clampToLimits, type LimitError, parseWholeNumber, stepNumber} from './numberSteps'

export interface LInputNumberProps {
  /** Current number. Changing this prop replaces what the user has entered. */
  value?: number | undefined
  /** Initial number if `value` is undefined. */
  defaultValue?: number | undefined
  step?: number | undefined
  minValue?: number | undefined
  maxValue?: number | undefined
  /** Disables both buttons, but not the text field. */
  disabled?: boolean | undefined
  disabledInput?: boolean | undefined
  onDecrease?: ((value: number) => void) | undefined
  onIncrease?: ((value: number) => void) | undefined
  /** Called when a tap would exceed a limit. */
  onError?: ((report: LimitError) => void) | undefined
  /** Called when the text field loses focus, with the number clamped to the limits. */
  onBlur?: ((value: number) => void) | undefined
}

/** Stepper for whole numbers, with a text field between a minus and a plus button. */
export function LInputNumber({
  value,
  defaultValue = 0,
  step = 1,
  minValue = 0,
  maxValue = 9999,
  disabled = false,
  disabledInput = false,
  onDecrease,
  onIncrease,
  onError,
  onBlur,
}: LInputNumberProps) {
  const [current, setCurrent] = useState(value ?? defaultValue)
  useOnChange(value, () => setCurrent(value ?? 0))
  const limits = {minValue, maxValue}

  function press(change: number, onStep?: (value: number) => void) {
    const next = stepNumber(current, change, limits)
    if (typeof next === 'object') return onError?.(next)
    setCurrent(next)
    onStep?.(next)
  }
  function handleBlur() {
    const clamped = clampToLimits(current, limits)
    setCurrent(clamped)
    onBlur?.(clamped)
  }
  const button = (name: LIconName, label: string, isActive: boolean, onPress: () => void) => (
    <LTouchableView aria-label={label} hitSlop={5} disabled={disabled} onPress={onPress} style={styles.button}>
      <LKitIcon name={name} color={!disabled && isActive ? '#666' : '#ccc'} />
    </LTouchableView>
  )
  return (
    <View style={styles.row}>
      {button('stepper_minus', getAriaLabel('minus'), current > minValue, () => press(-step, onDecrease))}
      <View style={styles.box}>
        <TextInput
          allowFontScaling={false}
          underlineColorAndroid="transparent"
          keyboardType="numeric"
          editable={!disabledInput}
          value={String(current)}
          onChangeText={text => setCurrent(parseWholeNumber(text))}
          onBlur={handleBlur}
          style={styles.input}
        />
      </View>
      {button('stepper_plus', getAriaLabel('plus'), current < maxValue, () => press(step, onIncrease))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 5},
  button: {
    width: 24,
    height: 24,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#F5F5F5',
  },
  box: {minWidth: 29, height: 29, borderRadius: 9, backgroundColor: '#F5F5F5'},
  input: {
    width: 48,
    height: '100%',
    paddingHorizontal: 3,
    paddingVertical: 0,
    color: '#666',
    fontSize: 15,
    textAlign: 'center',
    outlineWidth: 0,
  },
})
