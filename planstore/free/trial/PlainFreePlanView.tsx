import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {SuccessTitle} from '../../common/look/SuccessTitle'
import type {PlanPeriod} from '../../core/goods/parseTrial'
import {AcquireFreeTrialCard} from '../cards/AcquireFreeTrialCard'
import {PlanBenefits} from './PlanBenefits'

/** Details of the non-renewing free plan, for cameras without other free offers. */
export function PlainFreePlanView({plan}: {plan: PlanPeriod}) {
  const {c41} = usePluginTheme().colors
  return (
    <View>
      <SuccessTitle style={styles.head}>{t('common.tip.congratulations') + getPunctuation().exclamation}</SuccessTitle>
      <AppText size={15} color={c41} style={styles.tip}>
        {t('cloudStorageDetail.giftCard.tip')}
      </AppText>
      <AcquireFreeTrialCard strategy={plan} showFreeTips />
      <View style={styles.benefits}>
        <PlanBenefits grade={plan.level} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  head: {paddingHorizontal: 25},
  tip: {marginVertical: 12, paddingHorizontal: 25},
  benefits: {paddingHorizontal: 25},
})
