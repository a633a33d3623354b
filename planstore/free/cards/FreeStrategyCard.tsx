import {t} from '@app/runtime/i18n/t'
import {Price} from '@app/services/ui/Price'
import {AppText} from '@app/ui/AppText'
import type {ComponentProps} from 'react'
import {StyleSheet, View} from 'react-native'
import {PlanIcon} from '../../common/look/PlanIcon'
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
  showPrice?: Amount | undefined
  liningPrice?: Amount | undefined
  curName?: string | undefined
  curSymbol?: string | undefined
  showAvailableDays?: boolean
}

interface FreeStrategyCardProps {
  strategy: CardPlan
  /** `strategy` for an active plan, `goods` for one that is on sale. */
  type: 'strategy' | 'goods'
  containerWidth: number
}

type PlanIconName = ComponentProps<typeof PlanIcon>['name']

/** Returns the lines about a plan's validity, each with an icon. */
function getValidityLines({startTime, endTime, remaindDays}: CardPlan): {icon: PlanIconName; text: string}[] {
  const lines: [PlanIconName, string | false | undefined][] = [
    ['common_icon_youxiaoqi_starter', Boolean(startTime && endTime) && `${startTime} - ${endTime}`],
    [
      'common_icon_remainingdays_starter',
      remaindDays !== undefined && remaindDays !== null && t('service.canUseTime', {days: remaindDays}),
    ],
  ]
  return lines.flatMap(([icon, text]) => (text ? {icon, text} : []))
}

/** Card in the colors of the plan's grade. Shows the validity of an active plan, or the price of one on sale. */
export function FreeStrategyCard({strategy, type, containerWidth}: FreeStrategyCardProps) {
  const {level, serviceTime = 0, renewFlag, showAvailableDays} = strategy
  const grade = strategy.grade || level || 'basic'
  const {textColor: color} = WithTheme(grade)
  const price = {currency: currencyShow(strategy.curName, strategy.curSymbol)}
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
        <View style={styles.lines}>
          {getValidityLines(strategy).map(({icon, text}) => (
            <View key={text} style={styles.line}>
              <PlanIcon name={icon} size={15} color={color} />
              <AppText size={13} color={color} style={styles.lineText}>
                {text}
              </AppText>
            </View>
          ))}
        </View>
      ) : (
        <AppText size={14} color={color}>
          <Price {...price} amount={strategy.showPrice} size={28} signSize={15} style={styles.price} />
          {strategy.liningPrice !== undefined && (
            <>
              {'  '}
              <Price
                {...price}
                amount={strategy.liningPrice}
                unit={formatPricePeriod(serviceTime)}
                style={styles.struck}
              />
            </>
          )}
        </AppText>
      )}
    </PlanCardFrame>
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
