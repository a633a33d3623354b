import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {MONTH} from '../../core/goods/durations'
import type {Goods} from '../../core/goods/types'
import {WithTheme} from '../plans/WithTheme'
import {DeductionText, deductionTextStyle} from './DeductionText'
import {MarkedText} from './MarkedText'

/** Says for how long an offer is cheaper, and what it costs later. */
export function DeductionCycleExplain({goods}: {goods: Goods}) {
  const {c40} = usePluginTheme().colors
  const {price, currency, salePrice, preferentialPeriod, serviceTime, grade} = goods
  const {goodsSelect} = WithTheme(grade)
  const [now, later] = [`${currency}${price.displayPrice}`, `${currency}${salePrice}`]
  if (price.discountType === 'discountFirstTime') return <DeductionText now={now} later={later} color={goodsSelect} />
  if (price.discountType !== 'discountCycle') return null
  const period = serviceTime > MONTH ? 'year' : 'month'
  return (
    <MarkedText
      text={t(`service_pay_muti_${period}_deduction_cycle_explain`, {
        param0: preferentialPeriod,
        param1: now,
        param2: later,
      })}
      markColor={goodsSelect}
      size={11}
      color={c40}
      style={deductionTextStyle}
    />
  )
}
