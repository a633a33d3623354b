import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {EquityList} from '../../common/plans/EquityList'
import {ServiceTipsNotes} from '../../common/plans/ServiceTipsNotes'
import type {Benefit} from '../../core/records/parseBenefits'

/** Benefits of a grade with their footnotes. */
export function PlanBenefits({rights, grade}: {rights: readonly Benefit[]; grade: string}) {
  const {c40} = usePluginTheme().colors
  if (!rights.length) return null
  return (
    <View>
      <AppText role="heading" size={20} color={c40} style={styles.title}>
        {t('equity.equityTips')}
      </AppText>
      <ServiceTipsNotes rightsList={rights} />
      <EquityList equityList={rights} type={grade} />
    </View>
  )
}

const styles = StyleSheet.create({title: {marginTop: 20, marginBottom: 10, fontWeight: 'bold'}})
