import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AccessibilityHidden} from '@app/ui/AccessibilityHidden'
import {StyleSheet} from 'react-native'
import {PlanCheckbox} from '../../common/look/PlanCheckbox'
import {PlanCard} from '../../common/plans/PlanCard'
import type {StrategyInfo} from '../../core/records/types'

interface UnusedPlanRowProps {
  plan: StrategyInfo
  isChosen: boolean
  onPress(): void
}

/** Selectable row for an unused plan. If the plan doesn't support the camera, the row is dimmed and disabled. */
export function UnusedPlanRow({plan, isChosen, onPress}: UnusedPlanRowProps) {
  const {c43} = usePluginTheme().colors
  const isUnsupported = plan.deviceSupport === false
  return (
    <TouchableView
      role="checkbox"
      aria-checked={isChosen}
      elementId="UnusedStrategy_selected_693c07"
      disabled={isUnsupported}
      throttle={false}
      onPress={onPress}
      style={isUnsupported && styles.pale}
    >
      <PlanCard strategy={plan} needArrow={false} freePeriod={false} />
      <AccessibilityHidden pointerEvents="none" style={styles.box}>
        <PlanCheckbox checked={isChosen} disabled={isUnsupported} size={26} unCheckColor={c43} />
      </AccessibilityHidden>
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  pale: {opacity: 0.5},
  box: {position: 'absolute', top: 0, bottom: 0, end: 25, justifyContent: 'center'},
})
