import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, useWindowDimensions} from 'react-native'
import {PlanCameras} from '../../common/plans/PlanCameras'
import {PlanCardFrame} from '../../common/plans/PlanCardFrame'
import {periodName} from '../../common/plans/periodTexts'
import {cameraCounts} from '../../core/devices'
import {goodsPicture} from '../../core/goods/goodsPicture'
import {gradeLook} from '../../core/grades/gradeLook'
import type {ChargeType} from '../../core/types'
import type {CurrentPlan} from './readCurrentPlan'

const RATIO = 200 / 650

/** Returns the card's size for a screen width. Large text makes the card taller. */
export const currentPlanSize = (screen: number) => ({width: screen - 50, height: (screen - 50) * RATIO})

interface ModifyCurrentPlanCardProps {
  strategyInfo: CurrentPlan
  chargeType: ChargeType
}

/** Card of the plan that is being changed. */
export function ModifyCurrentPlanCard({strategyInfo, chargeType}: ModifyCurrentPlanCardProps) {
  const {colors} = usePluginTheme()
  const {width} = useWindowDimensions()
  const {grade, serviceTime = 0} = strategyInfo
  const {modifyCardImage, cornerMarkerImage, themeColor} = gradeLook(chargeType, grade)
  const color = colors[themeColor.cheapCardText]
  return (
    <PlanCardFrame
      grade={grade}
      pictures={{
        card: goodsPicture(modifyCardImage ?? 'modifyCardBasic'),
        marker: cornerMarkerImage && goodsPicture(cornerMarkerImage),
      }}
      width={currentPlanSize(width).width}
      ratio={RATIO}
      style={styles.card}
    >
      <AppText size={23} color={color} style={styles.bold}>
        {periodName(serviceTime)}
      </AppText>
      <PlanCameras {...cameraCounts(strategyInfo)} color={color} />
    </PlanCardFrame>
  )
}

const styles = StyleSheet.create({
  card: {justifyContent: 'center', paddingHorizontal: 18, paddingEnd: 60, gap: 6},
  bold: {fontWeight: 'bold'},
})
