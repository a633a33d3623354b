import {t} from '@app/runtime/i18n/t'
import {serverNow} from '@app/runtime/request/requestTime'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {money} from '@app/services/base/money'
import {Price} from '@app/services/ui/Price'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {useScaleSize} from '@app/ui/useScaleSize'
import dayjs from 'dayjs'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import {formatPlanNameByPeriod, formatPricePeriod} from '../common/plans/periodTexts'
import {toDays, toMonths} from '../core/goods/durations'
import type {Goods} from '../core/goods/types'
import {WithTheme} from '../core/grades/WithTheme'

interface UpgradePlanCardProps {
  goods: Goods
  isSelected: boolean
  onPress(): void
  /** Whether the first month is free. */
  firstMonthFree: boolean
}

/** Card of a plan that the current one can be upgraded to. */
export function UpgradePlanCard({goods, isSelected, onPress, firstMonthFree}: UpgradePlanCardProps) {
  const {c43, c80, c113} = usePluginTheme().colors
  const {width} = useWindowDimensions()
  const scaleSize = useScaleSize()
  const {grade, serviceTime, salePrice, currency} = goods
  const {goodsHighLightColor, goodsBackGround, goodsUnselect} = WithTheme(grade)
  const priceColor = isSelected ? goodsHighLightColor : goodsUnselect
  const cardColors = isSelected
    ? {backgroundColor: goodsBackGround, borderColor: goodsHighLightColor}
    : {backgroundColor: c43, borderColor: c113}
  const cardWidth = width - scaleSize(30)
  const months = toMonths(serviceTime)
  const pricePerMonth = Number(salePrice) / months
  return (
    <TouchableView
      elementId="vipStrategyUpgrade_selectStrategy_8928c8"
      aria-selected={isSelected}
      throttle={false}
      onPress={onPress}
      style={[styles.card, {minHeight: cardWidth / 3.5}, cardColors]}
    >
      <View>
        <AppText size={scaleSize(16)} color={goodsUnselect} style={styles.bold}>
          {formatPlanNameByPeriod(serviceTime)}
        </AppText>
        <AppText size={scaleSize(11)} color={goodsUnselect}>
          {t('service_plan_card_next_charge_day', {
            param0: dayjs(serverNow()).add(toDays(serviceTime), 'day').format('YYYY/MM/DD'),
          })}
        </AppText>
      </View>
      <View style={styles.prices}>
        <Price
          currency={currency}
          amount={salePrice}
          unit={formatPricePeriod(serviceTime)}
          size={scaleSize(20)}
          signSize={scaleSize(15)}
          unitSize={scaleSize(14)}
          color={priceColor}
          style={styles.bold}
        />
        {months > 1 && (
          <AppText size={scaleSize(11)} color={priceColor}>
            {money(currency, pricePerMonth, t('good.model.month'))}
          </AppText>
        )}
      </View>
      {firstMonthFree && (
        <View style={[styles.badge, {backgroundColor: c80}]}>
          <AppText size={10} color={c43}>
            {t('service_plan_card_first_month_discount')}
          </AppText>
        </View>
      )}
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  card: {justifyContent: 'space-between', gap: 8, padding: 15, marginBottom: 15, borderWidth: 1.5, borderRadius: 10},
  bold: {fontWeight: 'bold'},
  prices: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8},
  badge: {
    position: 'absolute',
    top: -1.5,
    end: -1.5,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderTopEndRadius: 10,
    borderBottomStartRadius: 10,
  },
})
