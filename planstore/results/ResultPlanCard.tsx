import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, useWindowDimensions} from 'react-native'
import {PlanCameras} from '../common/plans/PlanCameras'
import {PlanCardFrame} from '../common/plans/PlanCardFrame'
import {periodName} from '../common/plans/periodTexts'
import {cameraCounts} from '../core/devices'
import {type GoodsPicture, goodsPicture} from '../core/goods/goodsPicture'
import {gradeLook} from '../core/grades/gradeLook'
import type {StrategyInfo} from '../core/records/types'

interface ResultPlanCardProps {
  plan: StrategyInfo
  /** Whether to show the renewal date instead of the auto-renewal label. */
  showsRenewal?: boolean
}

const pictureOf = (name?: GoodsPicture) => name && goodsPicture(name)

/** Card of the plan on the result screen. */
export function ResultPlanCard({plan, showsRenewal = false}: ResultPlanCardProps) {
  const {colors} = usePluginTheme()
  const {width} = useWindowDimensions()
  const {grade, serviceTime, renewFlag, endTime, remaindDays} = plan
  const {cardWithShadowImage, cornerMarkerImage, cameraIconImage, themeColor} = gradeLook('vipStrategy', grade)
  const color = colors[themeColor.cheapCardText]
  const term = renewFlag
    ? t('vasGoods:service_plan_card_next_charge_day', {param0: endTime ?? ''})
    : t('vasGoods:service_plan_card_available_days', {param0: remaindDays ?? ''})
  return (
    <PlanCardFrame
      grade={grade || 'basic'}
      pictures={{
        card: pictureOf(cardWithShadowImage ?? 'cardBasicWithShadow') ?? {uri: ''},
        marker: pictureOf(cornerMarkerImage),
      }}
      width={width - 30}
      ratio={1 / 1.74}
      style={styles.card}
    >
      <AppText size={24} color={color} numberOfLines={1} style={styles.bold}>
        {periodName(serviceTime ?? 0)}
      </AppText>
      {renewFlag && !showsRenewal ? (
        <AppText size={12} color={color} style={[styles.pill, {backgroundColor: colors[themeColor.goodsRenewBgColor]}]}>
          {t('vasGoods:service.type.autorenew')}
        </AppText>
      ) : (
        (endTime || remaindDays !== undefined) && (
          <AppText size={14} color={color}>
            {term}
          </AppText>
        )
      )}
      <PlanCameras {...cameraCounts(plan)} color={color} icon={pictureOf(cameraIconImage)} />
    </PlanCardFrame>
  )
}

const styles = StyleSheet.create({
  card: {padding: 30},
  bold: {fontWeight: 'bold'},
  pill: {alignSelf: 'flex-start', paddingHorizontal: 8, paddingVertical: 3, borderRadius: 10, overflow: 'hidden'},
})
