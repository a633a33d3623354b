import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, useWindowDimensions} from 'react-native'
import {PlanCameraCount} from '../../common/plans/PlanCameraCount'
import {PlanCardFrame} from '../../common/plans/PlanCardFrame'
import {formatPlanNameByPeriod} from '../../common/plans/periodTexts'
import {getCameraCounts} from '../../core/devices'
import {getGoodsImage} from '../../core/goods/getGoodsImage'
import {getGradeLook} from '../../core/grades/getGradeLook'
import type {ChargeType} from '../../core/types'
import type {CurrentPlan} from './fetchCurrentPlan'

const RATIO = 200 / 650

/** Returns the card's size for a screen width. Large text makes the card taller. */
export const getPlanCardSize = (screenWidth: number) => ({width: screenWidth - 50, height: (screenWidth - 50) * RATIO})

interface ModifyCurrentPlanCardProps {
  strategyInfo: CurrentPlan
  chargeType: ChargeType
}

/** Card of the plan that is being changed. */
export function ModifyCurrentPlanCard({strategyInfo, chargeType}: ModifyCurrentPlanCardProps) {
  const {colors} = usePluginTheme()
  const {width} = useWindowDimensions()
  const {grade, serviceTime = 0} = strategyInfo
  const {modifyCardImage, cornerMarkerImage, themeColor} = getGradeLook(chargeType, grade)
  const color = colors[themeColor.cheapCardText]
  return (
    <PlanCardFrame
      grade={grade}
      images={{
        card: getGoodsImage(modifyCardImage ?? 'modifyCardBasic'),
        marker: cornerMarkerImage && getGoodsImage(cornerMarkerImage),
      }}
      width={getPlanCardSize(width).width}
      ratio={RATIO}
      style={styles.card}
    >
      <AppText size={23} color={color} style={styles.bold}>
        {formatPlanNameByPeriod(serviceTime)}
      </AppText>
      <PlanCameraCount {...getCameraCounts(strategyInfo)} color={color} />
    </PlanCardFrame>
  )
}

const styles = StyleSheet.create({
  card: {justifyContent: 'center', paddingHorizontal: 18, paddingEnd: 60, gap: 6},
  bold: {fontWeight: 'bold'},
})
