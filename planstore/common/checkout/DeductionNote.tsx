import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {monthsOf} from '../../core/goods/durations'
import type {BuyInfo} from '../../core/goods/types'
import {countedUnit} from '../plans/periodTexts'
import {MarkedText} from '../prices/MarkedText'

interface DeductionNoteProps {
  buyInfo: BuyInfo
  isDark: boolean
  themeColor?: string | undefined
}

/** What later periods cost, where the first is cheaper. */
export function DeductionNote({buyInfo, isDark, themeColor}: DeductionNoteProps) {
  const {colors} = usePluginTheme()
  const {goods, buyType, priceInfo} = buyInfo
  if (!goods) return null
  const {currency, salePrice, serviceTime, preferentialPeriod, price} = goods
  const first = currency + priceInfo.finalPrice
  const later = currency + salePrice
  const color = isDark ? colors.c113 : colors.c40
  const look = {size: 11, color, markColor: isDark ? colors.c113 : (themeColor ?? colors.c10), style: {lineHeight: 16}}
  const isFirstOnly = buyType === 'upgrade' || price.discountType === 'discountFirstTime'
  const length = monthsOf(serviceTime) > 1 ? 'year' : 'month'
  return (
    <>
      {isFirstOnly && Boolean(priceInfo.strikethroughPrice) && (
        <MarkedText
          {...look}
          text={t('vasGoods:service_pay_deduction_cycle_explain', {
            param0: first,
            param1: `${later}/${countedUnit(serviceTime)}`,
          })}
        />
      )}
      {price.discountType === 'discountCycle' && (
        <MarkedText
          {...look}
          text={t(`vasGoods:service_pay_muti_${length}_deduction_cycle_explain`, {
            param0: preferentialPeriod,
            param1: first,
            param2: later,
          })}
        />
      )}
    </>
  )
}
