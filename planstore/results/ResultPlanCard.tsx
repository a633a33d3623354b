import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, useWindowDimensions} from 'react-native'
import {PlanCameraCount} from '../common/plans/PlanCameraCount'
import {PlanCardFrame} from '../common/plans/PlanCardFrame'
import {formatPlanNameByPeriod} from '../common/plans/periodTexts'
import {getCameraCounts} from '../core/devices'
import {getGoodsImage} from '../core/goods/getGoodsImage'
import {getGradeLook} from '../core/grades/getGradeLook'
import type {StrategyInfo} from '../core/records/types'

interface ResultPlanCardProps {
  plan: StrategyInfo
  /** Whether to show the renewal date instead of the auto-renewal label. */
  showsRenewal?: boolean
}

export function ResultPlanCard({plan, showsRenewal = false}: ResultPlanCardProps) {
  const {colors} = usePluginTheme()
  const {width} = useWindowDimensions()
  const {grade, serviceTime} = plan
  const {cardWithShadowImage, cornerMarkerImage, cameraIconImage, themeColor} = getGradeLook('vipStrategy', grade)
  const color = colors[themeColor.cheapCardText]
  return (
    <PlanCardFrame
      grade={grade || 'basic'}
      images={{
        card: getGoodsImage(cardWithShadowImage ?? 'cardBasicWithShadow'),
        marker: cornerMarkerImage && getGoodsImage(cornerMarkerImage),
      }}
      width={width - 30}
      ratio={1 / 1.74}
      style={styles.card}
    >
      <AppText size={24} color={color} numberOfLines={1} style={styles.bold}>
        {formatPlanNameByPeriod(serviceTime ?? 0)}
      </AppText>
      {plan.renewFlag && !showsRenewal ? (
        <AppText size={12} color={color} style={[styles.pill, {backgroundColor: colors[themeColor.goodsRenewBgColor]}]}>
          {t('vasGoods:service.type.autorenew')}
        </AppText>
      ) : (
        <PlanTerm plan={plan} color={color} />
      )}
      <PlanCameraCount
        {...getCameraCounts(plan)}
        color={color}
        icon={cameraIconImage && getGoodsImage(cameraIconImage)}
      />
    </PlanCardFrame>
  )
}

/** Shows when the plan renews or, if there is no such date yet, how many days are left. */
function PlanTerm({plan, color}: {plan: StrategyInfo; color: string}) {
  const {renewFlag, endTime, remaindDays} = plan
  const hasRenewalDate = renewFlag && Boolean(endTime)
  if (!hasRenewalDate && remaindDays === undefined) return null
  return (
    <AppText size={14} color={color}>
      {hasRenewalDate
        ? t('vasGoods:service_plan_card_next_charge_day', {param0: endTime})
        : t('vasGoods:service_plan_card_available_days', {param0: remaindDays})}
    </AppText>
  )
}

const styles = StyleSheet.create({
  card: {padding: 30},
  bold: {fontWeight: 'bold'},
  pill: {alignSelf: 'flex-start', paddingHorizontal: 8, paddingVertical: 3, borderRadius: 10, overflow: 'hidden'},
})
