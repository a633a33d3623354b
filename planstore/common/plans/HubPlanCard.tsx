import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {AutoFitText} from '@app/ui/AutoFitText'
import {type LayoutChangeEvent, StyleSheet} from 'react-native'
import {cameraCounts} from '../../core/devices'
import {WithTheme} from '../../core/grades/WithTheme'
import {picture} from '../../core/pictures/pictures'
import type {HubRow} from './hubRows'
import {PlanCameras} from './PlanCameras'
import {PlanCardFoot} from './PlanCardFoot'
import {PlanCardFrame} from './PlanCardFrame'
import {periodName} from './periodTexts'
import {planTerm} from './planTerm'

interface HubPlanCardProps {
  strategy: Partial<HubRow>
  /** Title to show instead of the plan's duration. */
  title?: string
  onPress?: () => void
  onLayout?: (event: LayoutChangeEvent) => void
}

/** Card for one of the user's plans, which may be an AI insight plan. */
export function HubPlanCard({strategy, title, onPress, onLayout}: HubPlanCardProps) {
  const {colors} = usePluginTheme()
  const {grade, level, serviceTime, renewFlag, freeFlag, hubStrategyKind} = strategy
  const isInsight = hubStrategyKind === 'aiInsight'
  const plan = grade || level || 'basic'
  const theme = WithTheme(isInsight ? 'basic' : plan)
  const color = isInsight ? colors.c216 : theme.textColor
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
        {planTerm(strategy, {renewsKey: 'service_plan_card_next_charge_day'})}
      </AppText>
      <PlanCardFoot
        tag={tag ? t(tag) : undefined}
        tagColor={color}
        tagBackground={isInsight ? colors.c43_50 : theme.goodsRenewBgColor}
      >
        <PlanCameras
          {...cameraCounts(strategy)}
          color={color}
          freeColor={isInsight ? color : theme.strategyNoticeLessDevice}
          icon={theme.strategyCardDeviceIcon}
        />
      </PlanCardFoot>
    </PlanCardFrame>
  )
}

const styles = StyleSheet.create({
  // Leaves room for the grade label in the corner.
  title: {maxWidth: 230, alignSelf: 'flex-start', marginEnd: 40, marginBottom: 8, fontWeight: 'bold'},
  bold: {fontWeight: 'bold'},
})
