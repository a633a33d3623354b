import {t} from '@app/runtime/i18n/t'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {formatPlanDates} from '../../common/plans/formatPlanDates'
import {PlanCardFrame} from '../../common/plans/PlanCardFrame'
import {formatPlanNameByPeriod} from '../../common/plans/periodTexts'
import {toDays} from '../../core/goods/durations'
import {getPlanImages} from '../../core/grades/getPlanImages'
import {pickByGrade} from '../../core/grades/pickByGrade'
import {WithTheme} from '../../core/grades/WithTheme'
import {RenewBadge} from './RenewBadge'

interface AcquireFreeTrialCardProps {
  strategy: {
    grade?: string
    level?: string
    serviceTime?: number | undefined
    startTime?: string | number | undefined
    endTime?: string | number | undefined
    renewFlag?: boolean
  }
  /** Width of a page that already has margins of 25 points on both sides. Without it, the card adds these margins. */
  containerWidth?: number
  /** Whether to show when the plan starts and ends. */
  showTime?: boolean
  /** Whether this is the paid plan after a trial. Its title is its length instead of "Free Trial". */
  isBindsGood?: boolean
  /** Whether to show the number of days that the plan lasts. */
  showFreeTips?: boolean
  /** Grade whose images and colors are used, if it differs from the plan's own. */
  designGrade?: string
  elementId?: string
}

/** Compact card for a free plan, or for the paid plan that follows it. */
export function AcquireFreeTrialCard({
  strategy,
  containerWidth,
  showTime = false,
  isBindsGood = false,
  showFreeTips = false,
  designGrade,
  elementId = 'vipStrategyFreeStrategy_card_ecbc0e',
}: AcquireFreeTrialCardProps) {
  const {level, serviceTime = 0, startTime, endTime, renewFlag} = strategy
  const grade = strategy.grade || level || 'basic'
  const styledGrade = designGrade ?? grade
  const {textColor: color} = WithTheme(styledGrade)
  const title = isBindsGood
    ? formatPlanNameByPeriod(serviceTime)
    : t('service_acquire_free_trial_plan_card_title', {param0: ''}).trim()
  // The text for free trials says "without auto-renewal", so a renewing plan needs a different one.
  const daysKey = renewFlag ? 'service_plan_card_available_days' : 'service_acquire_free_trial_plan_card_free_days'
  return (
    <View style={!containerWidth && styles.margins}>
      <PlanCardFrame
        grade={grade}
        elementId={elementId}
        images={{...getPlanImages(styledGrade), card: pickByGrade('smallCard', styledGrade)}}
        width={containerWidth ? containerWidth - 50 : undefined}
        ratio={103 / 325}
        style={styles.card}
      >
        <AppText size={24} color={color} style={styles.title}>
          {title}
        </AppText>
        {renewFlag && <RenewBadge level={styledGrade} color={color} />}
        {showFreeTips && (
          <AppText size={12} color={color}>
            {t(daysKey, {param0: toDays(serviceTime)})}
          </AppText>
        )}
        {showTime && startTime && endTime && (
          <AppText size={12} color={color}>
            {formatPlanDates(startTime, endTime)}
          </AppText>
        )}
      </PlanCardFrame>
    </View>
  )
}

const styles = StyleSheet.create({
  margins: {marginHorizontal: 25},
  card: {gap: 6, paddingHorizontal: 18, boxShadow: '1px -2px 5px #75757526'},
  // Leaves space for the grade's name in the corner.
  title: {marginEnd: 55, fontWeight: 'bold'},
})
