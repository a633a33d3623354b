import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {EquityList} from '../../common/plans/EquityList'
import {ServiceTipsNotes} from '../../common/plans/ServiceTipsNotes'
import {useStore} from '../../core/appModel'
import {findBenefits} from '../../core/records/parseBenefits'

/** Benefits of a grade with their footnotes. */
export function PlanBenefits({grade}: {grade: string}) {
  const {c40} = usePluginTheme().colors
  const allBenefits = useStore(({dataCache}) => dataCache.rightsList)
  const benefits = findBenefits(allBenefits, grade)
  if (!benefits.length) return null
  return (
    <View>
      <AppText role="heading" size={20} color={c40} style={styles.title}>
        {t('equity.equityTips')}
      </AppText>
      <ServiceTipsNotes rightsList={benefits} />
      <EquityList equityList={benefits} type={grade} />
    </View>
  )
}

const styles = StyleSheet.create({title: {marginTop: 20, marginBottom: 10, fontWeight: 'bold'}})
