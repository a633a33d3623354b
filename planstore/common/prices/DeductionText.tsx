import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {MarkedText} from './MarkedText'

export const deductionTextStyle = {marginVertical: 10, lineHeight: 17}

interface DeductionTextProps {
  /** Prices of the first period and of each later one, including the currency. */
  now: string
  later: string
  color?: string | undefined
}

/** Explains what is charged now and at each renewal. */
export function DeductionText({now, later, color}: DeductionTextProps) {
  const {c10, c40} = usePluginTheme().colors
  return (
    <MarkedText
      text={t('service_pay_deduction_cycle_explain', {param0: now, param1: later})}
      markColor={color ?? c10}
      size={11}
      color={c40}
      style={deductionTextStyle}
    />
  )
}
