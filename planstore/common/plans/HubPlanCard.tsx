import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {AutoFitText} from '@app/ui/AutoFitText'
import {type LayoutChangeEvent, StyleSheet} from 'react-native'
import {getCameraCounts} from '../../core/devices'
import {WithTheme} from '../../core/grades/WithTheme'
import {getImage} from '../../core/images/getImage'
import {formatPlanTerm} from './formatPlanTerm'
import {PlanCameraCount} from './PlanCameraCount'
import {PlanCardFooter} from './PlanCardFooter'
import {PlanCardFrame} from './PlanCardFrame'
import type {MyPlan} from './parseMyPlans'
import {formatPlanNameByPeriod} from './periodTexts'

interface HubPlanCardProps {
  strategy: Partial<MyPlan>
  /** Overrides the default title. */
  title?: string
  onPress?: () => void
  onLayout?: (event: LayoutChangeEvent) => void
}

/** Card for one of the user's plans, which may be an AI insight plan. */
export function HubPlanCard({strategy, title, onPress, onLayout}: HubPlanCardProps) {
  const {colors} = usePluginTheme()
  const {grade, level, serviceTime, hubStrategyKind} = strategy
  const isInsight = hubStrategyKind === 'aiInsight'
  const planGrade = grade || level || 'basic'
  const theme = WithTheme(planGrade)
  const gradeColors = {
    text: theme.textColor,
    tagBackground: theme.goodsRenewBgColor,
    freeSlots: theme.strategyNoticeLessDevice,
  }
  const insightColors = {text: colors.c216, tagBackground: colors.c43_50, freeSlots: colors.c216}
  const cardColors = isInsight ? insightColors : gradeColors
  const defaultTitle = isInsight ? t('common_service_name_qz_insight') : formatPlanNameByPeriod(serviceTime ?? 0)
  return (
    <PlanCardFrame
      grade={planGrade}
      images={isInsight ? {card: getImage('aiInsight_plan_card_bg')} : undefined}
      elementId="vipStrategyIndex_skip_packagedetails_032c5b"
      onPress={onPress}
      onLayout={onLayout}
    >
      <AutoFitText initFontSize={24} color={cardColors.text} style={styles.title}>
        {title ?? defaultTitle}
      </AutoFitText>
      <AppText color={cardColors.text} style={styles.bold}>
        {formatPlanTerm(strategy, {renewsKey: 'service_plan_card_next_charge_day'})}
      </AppText>
      <PlanCardFooter tag={getTag(strategy)} tagColor={cardColors.text} tagBackground={cardColors.tagBackground}>
        <PlanCameraCount
          {...getCameraCounts(strategy)}
          color={cardColors.text}
          freeColor={cardColors.freeSlots}
          icon={theme.strategyCardDeviceIcon}
        />
      </PlanCardFooter>
    </PlanCardFrame>
  )
}

function getTag({freeFlag, renewFlag}: Partial<MyPlan>): string | undefined {
  if (freeFlag) return t('service_introduction_try_free_trial_button')
  if (renewFlag) return t('service.type.autorenew')
  return undefined
}

const styles = StyleSheet.create({
  // Leaves room for the grade label in the corner.
  title: {maxWidth: 230, alignSelf: 'flex-start', marginEnd: 40, marginBottom: 8, fontWeight: 'bold'},
  bold: {fontWeight: 'bold'},
})
