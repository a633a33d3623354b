import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {PlanIcon} from '../../common/look/PlanIcon'
import type {StrategyInfo} from '../../core/records/types'
import {isPLX} from '../../core/settings/editionSwitches'

export interface PlanStatusTagProps {
  strategyStatus: string
  currentStrategy: Pick<StrategyInfo, 'remaindDays'>
  /** End date of the last plan, as text for display. */
  expiredTime: string
  showFreeStrategy: boolean
}

/** Tag that shows the status of a camera's plan. Renders nothing if the status is unknown. */
export function PlanStatusTag(props: PlanStatusTagProps) {
  const {colors} = usePluginTheme()
  const {strategyStatus} = props
  const text = formatPlanStatus(props)
  if (!text) return null
  return (
    <View style={[styles.tag, {backgroundColor: strategyStatus === 'using' ? colors.c80 : colors.c30}]}>
      {strategyStatus === 'soonExpired' && (
        <PlanIcon name="common_icon_remainingdays_starter" size={12} color={colors.c43} />
      )}
      <AppText size={11} color={colors.c43}>
        {text}
      </AppText>
    </View>
  )
}

function formatPlanStatus({
  strategyStatus,
  currentStrategy,
  expiredTime,
  showFreeStrategy,
}: PlanStatusTagProps): string {
  const {remaindDays = 1} = currentStrategy
  switch (strategyStatus) {
    case 'using':
      return t('service.status.using')
    case 'expired':
      return `${t('service.status.expired')} ${expiredTime}`.trim()
    case 'soonExpired':
      return t(remaindDays > 1 ? 'time.days' : 'time.day', {remain: remaindDays})
    case 'notExist':
      // The partner's edition says "Not subscribed", unless the user can claim a free plan.
      return t(isPLX && !showFreeStrategy ? 'oem.device.notExist' : 'service.status.notExist')
    default:
      return ''
  }
}

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 3,
    minHeight: 18,
    paddingHorizontal: 6,
    borderRadius: 5,
  },
})
