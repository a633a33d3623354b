import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {AppTextProps} from '@app/ui/AppText'
import {WithTheme} from '../../core/grades/WithTheme'
import {deductionTextStyle} from './DeductionText'
import {type ChargeInfo, formatLaterCharges} from './formatLaterCharges'
import {MarkedText} from './MarkedText'

interface DeductionCycleExplainProps extends ChargeInfo {
  goods: ChargeInfo['goods'] & {grade: string}
  /** Colors of the text and of the prices in it. */
  color?: string | undefined
  markColor?: string | undefined
  /** Renewal text to show instead of the default one. */
  renewal?: string | undefined
  style?: AppTextProps['style']
}

/**
 * Explains how long an offer is cheaper and what it costs later, or only that it renews. Renders nothing for a plan
 * that doesn't renew.
 */
export function DeductionCycleExplain({color, markColor, renewal, style, ...chargeInfo}: DeductionCycleExplainProps) {
  const {c40} = usePluginTheme().colors
  const text = formatExplanation(chargeInfo, renewal)
  if (!text) return null
  return (
    <MarkedText
      text={text}
      markColor={markColor ?? WithTheme(chargeInfo.goods.grade).goodsSelect}
      size={11}
      color={color ?? c40}
      style={[deductionTextStyle, style]}
    />
  )
}

function formatExplanation(chargeInfo: ChargeInfo, renewal: string | undefined): string | undefined {
  const laterCharges = formatLaterCharges(chargeInfo)
  if (laterCharges !== undefined) return laterCharges
  if (chargeInfo.goods.renewFlag !== 'renew') return undefined
  return renewal ?? t('good.renewInfo')
}
