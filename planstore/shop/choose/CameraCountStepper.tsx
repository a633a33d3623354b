import {t} from '@app/runtime/i18n/t'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {announceToScreenReader} from '@app/ui/announceToScreenReader'
import {useLatest} from '@app/ui/useLatest'
import {StyleSheet, View} from 'react-native'

export interface StepColors {
  color: string
  backgroundColor: string
  /** Defaults to `color`. */
  borderColor?: string
}
type Step = 1 | -1

interface CameraCountStepperProps {
  /** Available camera counts, in ascending order. */
  counts: readonly number[]
  count?: number | string | undefined
  onChange(count: number, step: Step): void
  /** Whether the count is visible but can't be changed. */
  isReadOnly?: boolean
  textColor: string
  colors: {normal: StepColors; disabled: StepColors}
  elementIds: {less: string; more: string}
}

/** Stepper for the number of cameras in a plan. Each tap moves to the next available count. */
export function CameraCountStepper(props: CameraCountStepperProps) {
  const {counts, count, onChange, isReadOnly = false, textColor, colors, elementIds} = props
  const index = counts.findIndex(each => String(each) === String(count))
  // A tap may come before the previous one has rendered, so count from the latest position.
  const indexRef = useLatest(index)

  function move(step: Step) {
    const next = counts[indexRef.current + step]
    if (next === undefined) return
    indexRef.current += step
    onChange(next, step)
    announceToScreenReader(String(next))
  }
  const canMove = (step: Step) => !isReadOnly && index >= 0 && counts[index + step] !== undefined

  return (
    <View style={styles.row}>
      <AppText size={16} color={textColor} numberOfLines={1} style={styles.title}>
        {t('vasGoods:myService.order.channelNum')}
      </AppText>
      <View style={styles.stepper}>
        <StepButton
          step={-1}
          disabled={!canMove(-1)}
          colors={colors}
          elementId={elementIds.less}
          onPress={() => move(-1)}
        />
        <AppText size={16} color={textColor} style={styles.count}>
          {count}
        </AppText>
        <StepButton
          step={1}
          disabled={!canMove(1)}
          colors={colors}
          elementId={elementIds.more}
          onPress={() => move(1)}
        />
      </View>
    </View>
  )
}

interface StepButtonProps extends Pick<CameraCountStepperProps, 'colors'> {
  step: Step
  disabled: boolean
  elementId: string
  onPress(): void
}

/** Button with a minus or a plus sign. */
function StepButton({step, disabled, colors, elementId, onPress}: StepButtonProps) {
  const {color, backgroundColor, borderColor = color} = disabled ? colors.disabled : colors.normal
  const isPlus = step > 0
  return (
    <TouchableView
      role="button"
      aria-label={`${t('vasGoods:myService.order.channelNum')} ${isPlus ? '+' : '−'}`}
      elementId={elementId}
      throttle={false}
      disabled={disabled}
      hitSlop={9}
      onPress={onPress}
      style={[styles.button, {borderColor, backgroundColor}]}
    >
      <View style={[styles.bar, {backgroundColor: color}]} />
      {isPlus && <View style={[styles.bar, styles.upright, {backgroundColor: color}]} />}
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: 10, gap: 12},
  title: {flexShrink: 1, fontWeight: 'bold'},
  stepper: {flexDirection: 'row', alignItems: 'center', gap: 8},
  button: {width: 26, height: 26, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 6},
  bar: {position: 'absolute', width: 12, height: 1.5},
  upright: {transform: [{rotate: '90deg'}]},
  count: {minWidth: 24, fontWeight: 'bold', textAlign: 'center'},
})
