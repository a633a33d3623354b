import {t} from '@app/runtime/i18n/t'
import {isDefined} from '@app/runtime/utils/valueChecks'
import {Price} from '@app/services/ui/Price'
import {AppText} from '@app/ui/AppText'
import type {ComponentProps} from 'react'
import {StyleSheet, View} from 'react-native'
import {PlanIcon} from '../../common/look/PlanIcon'
import {formatPlanDates} from '../../common/plans/formatPlanDates'
import {PlanCardFrame} from '../../common/plans/PlanCardFrame'
import {formatPlanNameByPeriod, formatPricePeriod} from '../../common/plans/periodTexts'
import {currencyShow} from '../../core/goods/currencyShow'
import {toDays} from '../../core/goods/durations'
import {WithTheme} from '../../core/grades/WithTheme'
import type {Amount} from '../../core/types'
import {RenewBadge} from './RenewBadge'

interface CardPlan {
  grade?: string
  level?: string
  serviceTime?: number | undefined
  startTime?: string | number | undefined
  endTime?: string | number | undefined
  renewFlag?: boolean
  remaindDays?: number | undefined
  /** Current price. */
  showPrice?: Amount | undefined
  /** Crossed-out price. */
  liningPrice?: Amount | undefined
  curName?: string | undefined
  curSymbol?: string | undefined
  showAvailableDays?: boolean
}

interface FreeStrategyCardProps {
  strategy: CardPlan
  /** `strategy` for an active plan, `goods` for one that is on sale. */
  type: 'strategy' | 'goods'
  /** Width of the page or popup, including margins of 25 points on both sides of the card. */
  containerWidth: number
}

/** Card in the colors of the plan's grade. Shows the validity of an active plan, or the price of one on sale. */
export function FreeStrategyCard({strategy, type, containerWidth}: FreeStrategyCardProps) {
  const {level, serviceTime = 0, renewFlag, showAvailableDays} = strategy
  const grade = strategy.grade || level || 'basic'
  const {textColor: color} = WithTheme(grade)
  return (
    <PlanCardFrame
      grade={grade}
      width={containerWidth - 50}
      elementId="vipStrategyFreeStrategy_card_ecbc0e"
      style={styles.card}
    >
      <View style={styles.head}>
        <AppText size={24} color={color} style={styles.title}>
          {formatPlanNameByPeriod(serviceTime)}
        </AppText>
        {renewFlag && <RenewBadge level={level} color={color} />}
        {showAvailableDays && (
          <AppText size={12} color={color}>
            {t('service_plan_card_available_days', {param0: toDays(serviceTime)})}
          </AppText>
        )}
      </View>
      {type === 'strategy' ? (
        <PlanValidity strategy={strategy} color={color} />
      ) : (
        <PlanPrice strategy={strategy} color={color} />
      )}
    </PlanCardFrame>
  )
}

interface CardPartProps {
  strategy: CardPlan
  color: string
}

/** First and last day of a plan, and the number of days left. */
function PlanValidity({strategy, color}: CardPartProps) {
  const {startTime, endTime, remaindDays} = strategy
  const dates = startTime && endTime ? formatPlanDates(startTime, endTime) : undefined
  return (
    <View style={styles.lines}>
      {dates && <ValidityLine icon="common_icon_youxiaoqi_starter" text={dates} color={color} />}
      {isDefined(remaindDays) && (
        <ValidityLine
          icon="common_icon_remainingdays_starter"
          text={t('service.canUseTime', {days: remaindDays})}
          color={color}
        />
      )}
    </View>
  )
}

interface ValidityLineProps {
  icon: ComponentProps<typeof PlanIcon>['name']
  text: string
  color: string
}

const ValidityLine = ({icon, text, color}: ValidityLineProps) => (
  <View style={styles.line}>
    <PlanIcon name={icon} size={15} color={color} />
    <AppText size={13} color={color} style={styles.lineText}>
      {text}
    </AppText>
  </View>
)

/** Current price, next to the crossed-out one if there is one. */
function PlanPrice({strategy, color}: CardPartProps) {
  const {serviceTime = 0, showPrice, liningPrice} = strategy
  const currency = currencyShow(strategy.curName, strategy.curSymbol)
  return (
    <AppText size={14} color={color}>
      <Price currency={currency} amount={showPrice} size={28} signSize={15} style={styles.price} />
      {liningPrice !== undefined && (
        <>
          {'  '}
          <Price currency={currency} amount={liningPrice} unit={formatPricePeriod(serviceTime)} style={styles.struck} />
        </>
      )}
    </AppText>
  )
}

const styles = StyleSheet.create({
  card: {boxShadow: '1px -2px 5px #75757526'},
  head: {gap: 6},
  // Leaves space for the grade's name in the corner.
  title: {marginEnd: 55, fontWeight: 'bold'},
  lines: {gap: 6, marginTop: 20},
  line: {flexDirection: 'row', alignItems: 'center', gap: 8},
  lineText: {flexShrink: 1},
  price: {fontWeight: 'bold'},
  struck: {textDecorationLine: 'line-through'},
})
