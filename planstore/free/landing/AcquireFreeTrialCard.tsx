import {t} from '@app/runtime/i18n/t'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {PlanCardFrame} from '../../common/plans/PlanCardFrame'
import {periodName} from '../../common/plans/periodTexts'
import {type PlanPictures, planPictures} from '../../common/plans/planPictures'
import {WithTheme} from '../../common/plans/WithTheme'
import {daysOf} from '../../core/goods/durations'
import {type PictureName, picture} from '../../core/pictures'
import {RenewBadge} from './RenewBadge'

interface AcquireFreeTrialCardProps {
  strategy: {
    grade?: string
    level?: string
    serviceTime?: number | undefined
    startTime?: string | number | undefined
    endTime?: string | number | undefined
    renewFlag?: boolean
    showStrategyInfo?: boolean
  }
  size?: 'default' | 'small'
  containerWidth?: number
  showTime?: boolean
  /** It names its length instead of the free trial. */
  isBindsGood?: boolean
  showFreeTips?: boolean
  /** The grade whose pictures and colours it has, if that is another. */
  look?: string
  elementId?: string
  onClick?(): void
}

const smallPictures = new Map<string, PictureName>([
  ['basic', 'Card_Basic_Small'],
  ['plus', 'Card_Plus_Small'],
  ['entry', 'Card_Entry_Small'],
  ['pro', 'Card_Pro_Small'],
])

function picturesOf(grade: string, size: 'default' | 'small'): PlanPictures {
  const pictures = planPictures(grade)
  if (size === 'default') return pictures
  return {...pictures, card: picture(smallPictures.get(grade.toLowerCase()) ?? 'Card_Starter_Small')}
}

/** A free plan on a low card: what it is, and how long it lasts. */
export function AcquireFreeTrialCard({
  strategy,
  size = 'default',
  containerWidth,
  showTime = false,
  isBindsGood = false,
  showFreeTips = false,
  look,
  elementId = 'vipStrategyFreeStrategy_card_ecbc0e',
  onClick,
}: AcquireFreeTrialCardProps) {
  const {level, serviceTime = 0, startTime, endTime, renewFlag, showStrategyInfo = true} = strategy
  const grade = strategy.grade || level || 'basic'
  const color = WithTheme(look ?? grade).textColor
  // The one text promises that nothing renews.
  const daysKey = renewFlag ? 'service_plan_card_available_days' : 'service_acquire_free_trial_plan_card_free_days'
  return (
    <View style={!containerWidth && styles.apart}>
      <PlanCardFrame
        grade={grade}
        pictures={picturesOf(look ?? grade, size)}
        {...(containerWidth && {width: containerWidth - 50})}
        ratio={103 / 325}
        elementId={elementId}
        onPress={onClick}
        style={styles.card}
      >
        <AppText size={24} color={color} style={styles.title}>
          {isBindsGood ? periodName(serviceTime) : t('service_acquire_free_trial_plan_card_title', {param0: ''}).trim()}
        </AppText>
        {renewFlag && <RenewBadge level={level} color={color} />}
        {showFreeTips && (
          <AppText size={12} color={color}>
            {t(daysKey, {param0: daysOf(serviceTime)})}
          </AppText>
        )}
        {showTime && showStrategyInfo && startTime && endTime && (
          <AppText size={12} color={color}>
            {`${startTime} - ${endTime}`}
          </AppText>
        )}
      </PlanCardFrame>
    </View>
  )
}

const styles = StyleSheet.create({
  apart: {marginHorizontal: 25},
  card: {gap: 6, paddingHorizontal: 18},
  // The grade's name stands in the corner beside it.
  title: {marginEnd: 55, fontWeight: 'bold'},
})
