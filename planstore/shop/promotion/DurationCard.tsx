import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {AutoFitText} from '@app/ui/AutoFitText'
import {StyleSheet} from 'react-native'
import {formatPlanNameByPeriod} from '../../common/plans/periodTexts'
import {DiscountCornerBadge} from '../../common/prices/DiscountCornerBadge'
import {toDays} from '../../core/goods/durations'
import type {Goods} from '../../core/goods/types'
import {WithTheme} from '../../core/grades/WithTheme'
import {PriceLine} from '../choose/PriceLine'

interface DurationCardProps {
  /** Duration in seconds. */
  duration: number
  /** Plan that differs from the selected one only in this duration, if there is one. */
  goods: Goods | undefined
  grade: string
  isChosen: boolean
  onPress(): void
}

/** Card for selecting the duration of a plan. */
export function DurationCard({duration, goods, grade, isChosen, onPress}: DurationCardProps) {
  const {c43, c64} = usePluginTheme().colors
  const {goodsUnselect, goodsSelect, strategyAutoRenew, goodsBackGround} = WithTheme(grade)
  const look = isChosen
    ? {borderColor: strategyAutoRenew, backgroundColor: goodsBackGround}
    : {borderColor: c64, backgroundColor: c43}
  return (
    <TouchableView
      role="radio"
      aria-checked={isChosen}
      elementId="vipStrategyPromotion_serviceTime_4skb81"
      throttle={false}
      style={[styles.card, look]}
      onPress={onPress}
    >
      <AutoFitText initFontSize={16} color={goodsUnselect} style={styles.name}>
        {formatPlanNameByPeriod(duration)}
      </AutoFitText>
      <AppText size={11} color={goodsUnselect}>
        {goods?.renewFlag === 'renew'
          ? t('service.type.autorenew')
          : t('service_plan_card_available_days', {param0: toDays(duration)})}
      </AppText>
      {goods && <PriceLine goods={goods} color={isChosen ? goodsSelect : goodsUnselect} />}
      {goods && <DiscountCornerBadge goods={goods} style={styles.badge} />}
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  card: {gap: 4, paddingHorizontal: 16, paddingVertical: 12, borderWidth: 1.5, borderRadius: 10},
  // Leaves room for the discount badge.
  name: {marginEnd: 90, fontWeight: 'bold'},
  badge: {position: 'absolute', top: -1.5, end: -1.5},
})
