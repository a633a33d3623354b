import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import type {StrategyInfo} from '../../core/records/types'

/** Section with the account that bought a plan. Renders nothing if the account is unknown. */
export function PlanOwner({plan: {strategyOwnerEmail, strategyOwnerIcon = ''}}: {plan: StrategyInfo}) {
  const {c40, c43} = usePluginTheme().colors
  if (!strategyOwnerEmail) return null
  return (
    <>
      <AppText role="heading" size={16} color={c40} style={styles.title}>
        {t('service_plan_detail_purchaser')}
      </AppText>
      <View style={[styles.owner, {backgroundColor: c43}]}>
        <FastImage source={{uri: strategyOwnerIcon}} style={styles.portrait} />
        <AppText size={14} color={c40} style={styles.email}>
          {strategyOwnerEmail}
        </AppText>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  title: {fontWeight: 'bold'},
  owner: {flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 10},
  portrait: {width: 40, height: 40, borderRadius: 20},
  email: {flexShrink: 1},
})
