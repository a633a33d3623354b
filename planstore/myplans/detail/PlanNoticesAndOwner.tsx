import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {getImage} from '../../core/images/getImage'
import type {StrategyInfo} from '../../core/records/types'

/** Notices about a plan's subscription, and the account that bought it. */
export function PlanNoticesAndOwner({plan}: {plan: StrategyInfo}) {
  const {c40, c41, c43} = usePluginTheme().colors
  const {subscriptionStatus, downgradeStatus, strategyOwnerEmail, strategyOwnerIcon} = plan
  const notices = [
    subscriptionStatus === 'canceled' && 'service_my_plan_cancelled_auto_renew_notification',
    downgradeStatus === 1 && 'service_modified_plan_starts_next_period_reminder',
  ].filter(notice => notice !== false)
  return (
    <>
      {notices.map(notice => (
        <View key={notice} style={[styles.notice, {backgroundColor: c43}]}>
          <FastImage source={getImage('cancelRenw')} style={styles.mark} />
          <AppText size={12} color={c41} style={styles.text}>
            {t(notice)}
          </AppText>
        </View>
      ))}
      {Boolean(strategyOwnerEmail) && (
        <>
          <AppText role="heading" size={16} color={c40} style={styles.title}>
            {t('service_plan_detail_purchaser')}
          </AppText>
          <View style={[styles.owner, {backgroundColor: c43}]}>
            <FastImage source={{uri: strategyOwnerIcon ?? ''}} style={styles.portrait} />
            <AppText size={14} color={c40} style={styles.text}>
              {strategyOwnerEmail}
            </AppText>
          </View>
        </>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  notice: {flexDirection: 'row', alignItems: 'center', gap: 8, padding: 10, borderRadius: 20},
  mark: {width: 16, height: 16},
  text: {flexShrink: 1},
  title: {fontWeight: 'bold'},
  owner: {flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 10},
  portrait: {width: 40, height: 40, borderRadius: 20},
})
