import {t} from '@app/runtime/i18n/t'
import type {ColorTokens} from '@app/runtime/theme/getColors'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {Gradient} from '@app/ui/Gradient'
import {withAlpha} from '@app/ui/withAlpha'
import {StyleSheet, View} from 'react-native'
import {toDays} from '../../core/goods/durations'
import {getImage, type ImageName} from '../../core/images/getImage'
import {type RetentionPopupProps, TrialSheet} from './TrialSheet'

const elementIds = {
  close: 'vipStrategyFreeStrategy_retentionExitTwo_close_d58f1c',
  start: 'vipStrategyFreeStrategy_retentionExitTwo_startTrial_d58f1d',
  decline: 'vipStrategyFreeStrategy_retentionExitTwo_cancel_d58f1e',
}

interface Step {
  color: keyof ColorTokens
  icon: ImageName
  /** Returns the day on which the step begins. `lastDay` is the last day of the free period. */
  getDay(lastDay: number): number
  titleKey: string
  textKeys: string[]
}

const steps: Step[] = [
  {
    color: 'c203',
    icon: 'free_day1',
    getDay: () => 1,
    titleKey: 'service_how_free_trial_works_start_plan',
    textKeys: ['service_how_free_trial_works_start_plan_subtitle'],
  },
  {
    color: 'c207',
    icon: 'free_day29',
    getDay: lastDay => Math.max(1, lastDay - 2),
    titleKey: 'service_how_free_trial_works_start_enjoy_benefit',
    textKeys: [
      'service_how_free_trial_works_start_enjoy_benefit_subtitle',
      'service_how_free_trial_works_cancel_anytime',
    ],
  },
  {
    color: 'c216',
    icon: 'free_day31',
    getDay: lastDay => lastDay,
    titleKey: 'service_how_free_trial_works_billing_begin',
    textKeys: ['service_how_free_trial_works_billing_begin_txt'],
  },
]

/** Popup for users who leave without a trial, with a timeline from the start of the trial to the first payment. */
export function RetentionExitPopupTwo(props: RetentionPopupProps) {
  const {offer} = props
  const {colors} = usePluginTheme()
  const lastDay = toDays(offer.trial.serviceTime)
  return (
    <TrialSheet {...props} elementIds={elementIds} declineText={t('button.cancel')}>
      <Gradient colors={[withAlpha(colors.c32, '33'), withAlpha(colors.c32, '00')]} style={styles.glow} />
      <FastImage source={getImage('free_exit_modal_topIcon')} style={styles.image} />
      <AppText role="heading" size={20} color={colors.c40} style={styles.title}>
        {t('service_how_free_trial_works_popup')}
      </AppText>
      <View style={styles.steps}>
        {steps.map(({color, icon, getDay, titleKey, textKeys}, index) => (
          <View key={titleKey} style={styles.step}>
            <View style={styles.column}>
              <FastImage source={getImage(icon)} style={styles.icon} />
              {index < steps.length - 1 && <View style={[styles.line, {backgroundColor: colors.c203_20}]} />}
            </View>
            <View style={styles.texts}>
              <AppText size={14} color={colors[color]} style={styles.bold}>
                {t('service_how_free_trial_works_timeline_date', {param0: getDay(lastDay)})}
              </AppText>
              <AppText size={16} color={colors.c40} style={styles.bold}>
                {t(titleKey)}
              </AppText>
              {textKeys.map(key => (
                <AppText key={key} size={12} color={colors.c51}>
                  {t(key)}
                </AppText>
              ))}
            </View>
          </View>
        ))}
      </View>
    </TrialSheet>
  )
}

const styles = StyleSheet.create({
  glow: {position: 'absolute', top: -40, start: 140, width: 240, height: 140, borderRadius: 70, opacity: 0.55},
  bold: {fontWeight: '700'},
  image: {width: 56, height: 56},
  title: {marginVertical: 12, fontWeight: '700', textAlign: 'center'},
  steps: {alignSelf: 'stretch'},
  step: {flexDirection: 'row', gap: 16},
  column: {width: 30, alignItems: 'center'},
  icon: {width: 30, height: 30},
  line: {flex: 1, width: 2, marginVertical: 2, borderRadius: 1},
  texts: {flex: 1, gap: 2, paddingBottom: 20},
})
