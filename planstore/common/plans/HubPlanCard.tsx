import {marks} from '@app/runtime/i18n/marks'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {AutoFitText} from '@app/ui/AutoFitText'
import {type LayoutChangeEvent, StyleSheet} from 'react-native'
import {WithTheme} from '../../core/grades/WithTheme'
import {picture} from '../../core/pictures/pictures'
import {cameraCounts} from './cameraCounts'
import type {HubRow} from './hubRows'
import {isRenewalMissed} from './isRenewalMissed'
import {PlanCardFoot} from './PlanCardFoot'
import {PlanCardFrame} from './PlanCardFrame'
import {periodName} from './periodTexts'

interface HubPlanCardProps {
  strategy: Partial<HubRow>
  /** In place of the plan's length. */
  title?: string
  onPress?: () => void
  onLayout?: (event: LayoutChangeEvent) => void
}

/** How long a plan still runs, or when it is paid for again. */
function validity({renewFlag, freeFlag, nextDeductTime, startTime, endTime, remaindDays}: Partial<HubRow>): string {
  const day = nextDeductTime || endTime
  // A plan that waits has no dates yet.
  if (renewFlag && day) {
    return isRenewalMissed(day) ? t('payResult.failInfo') : t('service_plan_card_next_charge_day', {param0: day})
  }
  if (freeFlag && startTime) return `${startTime} - ${endTime ?? ''}`
  return remaindDays === undefined ? '' : t('service.canUseTime', {days: remaindDays})
}

/** One of the user's plans. */
export function HubPlanCard({strategy, title, onPress, onLayout}: HubPlanCardProps) {
  const {colors} = usePluginTheme()
  const {grade, level, serviceTime, renewFlag, freeFlag, hubStrategyKind} = strategy
  const isInsight = hubStrategyKind === 'aiInsight'
  const plan = grade || level || 'basic'
  const theme = WithTheme(isInsight ? 'basic' : plan)
  const color = isInsight ? colors.c216 : theme.textColor
  const shortage = isInsight ? colors.c216 : theme.strategyNoticeLessDevice
  const {bound, allowed} = cameraCounts(strategy)
  const tag = freeFlag ? 'service_introduction_try_free_trial_button' : renewFlag && 'service.type.autorenew'
  const length = periodName(serviceTime ?? 0)
  return (
    <PlanCardFrame
      grade={plan}
      {...(isInsight && {pictures: {card: picture('aiInsight_plan_card_bg')}})}
      elementId="vipStrategyIndex_skip_packagedetails_032c5b"
      onPress={onPress}
      onLayout={onLayout}
    >
      <AutoFitText initFontSize={24} color={color} style={styles.title}>
        {title ?? (isInsight ? t('common_service_name_qz_insight') : length)}
      </AutoFitText>
      <AppText color={color} style={styles.bold}>
        {validity(strategy)}
      </AppText>
      <PlanCardFoot
        icon={theme.strategyCardDeviceIcon}
        tag={tag ? t(tag) : undefined}
        tagColor={color}
        tagBackground={isInsight ? colors.c43_50 : theme.goodsRenewBgColor}
      >
        <AppText size={14} color={color}>
          {t('service_voucher_number_of_cameras') + marks().colon}
          <AppText color={bound < allowed ? shortage : color}>{bound}</AppText>
          {`/${allowed}`}
        </AppText>
      </PlanCardFoot>
    </PlanCardFrame>
  )
}

const styles = StyleSheet.create({
  // Beside the mark of the grade.
  title: {maxWidth: 230, alignSelf: 'flex-start', marginEnd: 40, marginBottom: 8, fontWeight: 'bold'},
  bold: {fontWeight: 'bold'},
})
