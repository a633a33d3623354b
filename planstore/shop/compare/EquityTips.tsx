import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import type {Benefit} from '../../core/records/parseBenefits'
import {RightsKey} from '../../core/records/types'

/** Notes on a grade's benefits, shown above the list of benefits. */
export function EquityTips({benefits}: {benefits: readonly Benefit[]}) {
  const {colors} = usePluginTheme()
  const types = benefits.map(({rightsType}) => rightsType)
  const notes = [
    t('vasGoods:common.service.tips'),
    types.includes(RightsKey.descriptiveAlert) && t('vasGoods:service_disclaimer_ai_generated_new'),
    types.includes(RightsKey.continuousStorage) && t('vasGoods:plan_aor_device_support_notice'),
  ].filter(note => note !== false)
  return (
    <View style={styles.tips}>
      <AppText role="heading" size={18} color={colors.c40} style={styles.title}>
        {t('vasGoods:equity.equityTips')}
      </AppText>
      {notes.map(note => (
        <AppText key={note} size={12} color={colors.c41}>
          {note.startsWith('*') ? note : `* ${note}`}
        </AppText>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({tips: {gap: 6}, title: {fontWeight: 'bold'}})
