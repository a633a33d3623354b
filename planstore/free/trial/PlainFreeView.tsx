import {marks} from '@app/runtime/i18n/marks'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {PlanIcon} from '../../common/look/PlanIcon'
import {AcquireFreeTrialCard} from '../cards/AcquireFreeTrialCard'
import {PlanBenefits} from './PlanBenefits'
import type {PlainFree} from './trialPage'

/** The free plan of a camera that can have nothing else. */
export function PlainFreeView({plan, rights}: {plan: PlainFree; rights: readonly unknown[]}) {
  const {c40, c41, c43, c80} = usePluginTheme().colors
  return (
    <View>
      <View style={styles.head}>
        <PlanIcon name="common_checkbox_plus_s" size={25} color={[c80, c43]} />
        <AppText role="heading" size={23} color={c40} style={styles.title}>
          {t('common.tip.congratulations') + marks().exclamation}
        </AppText>
      </View>
      <AppText size={15} color={c41} style={styles.tip}>
        {t('cloudStorageDetail.giftCard.tip')}
      </AppText>
      <AcquireFreeTrialCard strategy={plan} showFreeTips />
      <View style={styles.benefits}>
        <PlanBenefits rights={rights} grade={plan.level} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  head: {flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 25},
  title: {flexShrink: 1, fontWeight: 'bold'},
  tip: {marginVertical: 12, paddingHorizontal: 25},
  benefits: {paddingHorizontal: 25},
})
