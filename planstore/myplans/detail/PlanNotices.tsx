import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {getImage} from '../../core/images/getImage'
import type {StrategyInfo} from '../../core/records/types'

/** Notices about a plan's subscription: that it won't renew, or that another plan follows. */
export const PlanNotices = ({plan}: {plan: StrategyInfo}) => (
  <>
    {plan.subscriptionStatus === 'canceled' && (
      <Notice>{t('service_my_plan_cancelled_auto_renew_notification')}</Notice>
    )}
    {plan.downgradeStatus === 1 && <Notice>{t('service_modified_plan_starts_next_period_reminder')}</Notice>}
  </>
)

function Notice({children}: {children: string}) {
  const {c41, c43} = usePluginTheme().colors
  return (
    <View style={[styles.notice, {backgroundColor: c43}]}>
      <FastImage source={getImage('cancelRenw')} style={styles.icon} />
      <AppText size={12} color={c41} style={styles.text}>
        {children}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  notice: {flexDirection: 'row', alignItems: 'center', gap: 8, padding: 10, borderRadius: 20},
  icon: {width: 16, height: 16},
  text: {flexShrink: 1},
})
