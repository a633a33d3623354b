import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {getImage} from '../../core/images/getImage'
import {type RetentionPopupProps, TrialSheet} from './TrialSheet'
import {YearlyTrialCard} from './YearlyTrialCard'

const elementIds = {
  close: 'vipStrategyFreeStrategy_retentionExitOne_close_b72e81',
  start: 'vipStrategyFreeStrategy_retentionExitOne_startTrial_b72e82',
  decline: 'vipStrategyFreeStrategy_retentionExitOne_cancel_b72e83',
}

/** Popup that shows the benefits of the yearly trial to users who leave without a trial. */
export function RetentionExitPopupOne(props: RetentionPopupProps) {
  const {offer} = props
  const {c40} = usePluginTheme().colors
  const benefits = offer.benefits
    .slice(0, 2)
    .filter(({text}) => text)
    .map(({text}) => ({text, icon: getImage('freeStrategyBenefitIcon')}))
  const more = {
    text: t('service_exclusive_annual_plan_more_benefits'),
    icon: getImage('freeStrategyBenefitIcon_more'),
  }
  return (
    <TrialSheet {...props} elementIds={elementIds} declineText={t('button.cancel')}>
      <YearlyTrialCard offer={offer} />
      <View style={styles.benefits}>
        {[...benefits, more].map(({text, icon}) => (
          <View key={text} style={styles.row}>
            <FastImage source={icon} style={styles.icon} />
            <AppText size={14} color={c40} style={styles.text}>
              {text}
            </AppText>
          </View>
        ))}
      </View>
    </TrialSheet>
  )
}

const styles = StyleSheet.create({
  benefits: {alignSelf: 'stretch', gap: 8, marginTop: 16},
  row: {flexDirection: 'row', alignItems: 'center', gap: 8},
  icon: {width: 25, height: 25},
  text: {flex: 1, fontWeight: '500'},
})
