import {getAriaLabel} from '@app/ui/ariaLabels'
import {useOnChange} from '@app/ui/useOnChange'
import {useState} from 'react'
import {StyleSheet, TextInput, View} from 'react-native'
import {type LIconName, LKitIcon} from './LKitIcon'
import {LTouchableView} from './LTouchableView'
import {clampToLimits, getLimitError, type LimitError, parseWholeNumber} from './numberSteps'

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
    const error = getLimitError(current, change, limits)
    if (error) return onError?.(error)
    setCurrent(current + change)
    onStep?.(current + change)
  }
  function handleBlur() {
    const clamped = clampToLimits(current, limits)
    setCurrent(clamped)
    onBlur?.(clamped)
  }
  return (
    <View style={styles.row}>
      <StepButton
        name="stepper_minus"
        label={getAriaLabel('minus')}
        disabled={disabled}
        isAtLimit={current <= minValue}
        onPress={() => press(-step, onDecrease)}
      />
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
      <StepButton
        name="stepper_plus"
        label={getAriaLabel('plus')}
        disabled={disabled}
        isAtLimit={current >= maxValue}
        onPress={() => press(step, onIncrease)}
      />
    </View>
  )
}

interface StepButtonProps {
  name: LIconName
  /** Label for screen readers. */
  label: string
  disabled: boolean
  /** Whether a tap only reports an error. The button then looks disabled. */
  isAtLimit: boolean
  onPress(): void
}

const StepButton = ({name, label, disabled, isAtLimit, onPress}: StepButtonProps) => (
  <LTouchableView aria-label={label} hitSlop={5} disabled={disabled} onPress={onPress} style={styles.button}>
    <LKitIcon name={name} color={disabled || isAtLimit ? '#ccc' : '#666'} />
  </LTouchableView>
)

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
