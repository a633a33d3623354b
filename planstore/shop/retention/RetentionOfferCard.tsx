import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {money} from '@app/services/base/money'
import {Price} from '@app/services/ui/Price'
import {AppText} from '@app/ui/AppText'
import {Gradient} from '@app/ui/Gradient'
import {StyleSheet, View} from 'react-native'
import {pricePerMonth} from '../../common/money/pricePerMonth'
import {formatPlanNameByPeriod, formatPricePeriod} from '../../common/plans/periodTexts'
import {toMonths} from '../../core/goods/durations'
import {isCheaperAtFirst} from '../../core/goods/isCheaperAtFirst'
import type {Goods} from '../../core/goods/types'
import {getGradeLook} from '../../core/grades/getGradeLook'

/** Card of the offered plan, with its price per month. */
export function RetentionOfferCard({goods}: {goods: Goods}) {
  const {colors} = usePluginTheme()
  const {currency, serviceTime, preferentialPeriod = 0, grade, goodsType, price} = goods
  const monthly = pricePerMonth(price.displayPrice, toMonths(serviceTime))
  const badge =
    preferentialPeriod > 1
      ? t('vasGoods:service_plan_card_muti_year_discount', {param0: preferentialPeriod})
      : t('vasGoods:service_plan_card_first_year_discount')
  return (
    <Gradient colors={[colors.c32, colors.c117]} angle={90} style={styles.frame}>
      <View style={[styles.card, {backgroundColor: colors.c43}]}>
        <View style={styles.names}>
          <AppText size={14} color={colors.c40} style={styles.bold}>
            {formatPlanNameByPeriod(serviceTime)}
          </AppText>
          <AppText size={12} color={colors.c41}>
            {getGradeLook(goodsType, grade).levelText}
          </AppText>
        </View>
        <AppText size={12} color={colors.c40} style={styles.price}>
          <Price
            currency={currency}
            amount={monthly}
            unit={t('vasGoods:good.model.month')}
            size={26}
            signSize={12}
            unitSize={12}
            style={styles.bold}
          />
          {` (${money(currency, price.displayPrice, formatPricePeriod(serviceTime))})`}
        </AppText>
        {preferentialPeriod > 0 && isCheaperAtFirst(goods) && (
          <AppText size={11} color={colors.c43} style={[styles.badge, {backgroundColor: colors.c32}]}>
            {badge}
          </AppText>
        )}
      </View>
    </Gradient>
  )
}

const styles = StyleSheet.create({
  frame: {padding: 2, borderRadius: 12},
  card: {padding: 16, paddingTop: 26, borderRadius: 10, gap: 8, overflow: 'hidden'},
  names: {flexDirection: 'row', alignItems: 'baseline', gap: 8},
  price: {flexShrink: 1},
  bold: {fontWeight: 'bold'},
  badge: {
    position: 'absolute',
    top: 0,
    end: 0,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderBottomStartRadius: 10,
  },
})
