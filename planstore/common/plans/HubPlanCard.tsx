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
  const {grade, level, serviceTime, renewFlag, freeFlag, hubStrategyKind} = strategy
  const isInsight = hubStrategyKind === 'aiInsight'
  const planGrade = grade || level || 'basic'
  const theme = WithTheme(isInsight ? 'basic' : planGrade)
  const color = isInsight ? colors.c216 : theme.textColor
  const tag = freeFlag ? 'service_introduction_try_free_trial_button' : renewFlag && 'service.type.autorenew'
  const periodName = formatPlanNameByPeriod(serviceTime ?? 0)
  return (
    <PlanCardFrame
      grade={planGrade}
      {...(isInsight && {images: {card: getImage('aiInsight_plan_card_bg')}})}
      elementId="vipStrategyIndex_skip_packagedetails_032c5b"
      onPress={onPress}
      onLayout={onLayout}
    >
      <AutoFitText initFontSize={24} color={color} style={styles.title}>
        {title ?? (isInsight ? t('common_service_name_qz_insight') : periodName)}
      </AutoFitText>
      <AppText color={color} style={styles.bold}>
        {formatPlanTerm(strategy, {renewsKey: 'service_plan_card_next_charge_day'})}
      </AppText>
      <PlanCardFooter
        tag={tag ? t(tag) : undefined}
        tagColor={color}
        tagBackground={isInsight ? colors.c43_50 : theme.goodsRenewBgColor}
      >
        <PlanCameraCount
          {...getCameraCounts(strategy)}
          color={color}
          freeColor={isInsight ? color : theme.strategyNoticeLessDevice}
          icon={theme.strategyCardDeviceIcon}
        />
      </PlanCardFooter>
    </PlanCardFrame>
  )
}

const styles = StyleSheet.create({
  // Leaves room for the grade label in the corner.
  title: {maxWidth: 230, alignSelf: 'flex-start', marginEnd: 40, marginBottom: 8, fontWeight: 'bold'},
  bold: {fontWeight: 'bold'},
})
