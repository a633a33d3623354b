import {t} from '@app/runtime/i18n/t'
import {AppText} from '@app/ui/AppText'
import {AutoFitText} from '@app/ui/AutoFitText'
import {StyleSheet} from 'react-native'
import {PlanCardFrame} from '../../common/plans/PlanCardFrame'
import {formatPlanNameByPeriod} from '../../common/plans/periodTexts'
import {DiscountCornerBadge} from '../../common/prices/DiscountCornerBadge'
import type {Goods} from '../../core/goods/types'
import {pickByGrade} from '../../core/grades/pickByGrade'
import {WithTheme} from '../../core/grades/WithTheme'
import {PriceLine} from '../choose/PriceLine'

/** Card of a plan that is featured in a promotion. */
export function PromotedPlanCard({goods, width}: {goods: Goods; width: number}) {
  const {grade, serviceTime, allowDeviceNumber} = goods
  const {goodsUnselect, goodsSelect} = WithTheme(grade)
  return (
    <PlanCardFrame
      grade={grade}
      images={{card: pickByGrade('promotionCard', grade)}}
      width={width}
      ratio={110 / 305}
      style={styles.card}
    >
      <AutoFitText initFontSize={18} color={goodsUnselect} style={styles.name}>
        {formatPlanNameByPeriod(serviceTime)}
      </AutoFitText>
      <AppText size={12} color={goodsUnselect}>
        {t('service_plan_card_available_cameras', {param0: allowDeviceNumber})}
      </AppText>
      <PriceLine goods={goods} color={goodsSelect} />
      <DiscountCornerBadge goods={goods} style={styles.badge} />
    </PlanCardFrame>
  )
}

const styles = StyleSheet.create({
  card: {gap: 4, padding: 15},
  // Leaves room for the discount badge.
  name: {marginEnd: 90, fontWeight: 'bold'},
  badge: {position: 'absolute', top: 0, end: 0},
})
