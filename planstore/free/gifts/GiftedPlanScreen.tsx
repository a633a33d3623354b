import {reportError} from '@app/runtime/errors/reportError'
import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import {t} from '@app/runtime/i18n/t'
import {useLeave} from '@app/runtime/plugin/useLeave'
import {useLoad} from '@app/runtime/screen/useLoad'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {DirectedView} from '@app/ui/DirectedView'
import {toast} from '@app/ui/toast'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useContainerLock} from '../../common/buying/useContainerLock'
import {BottomBar} from '../../common/look/BottomBar'
import {SuccessTitle} from '../../common/look/SuccessTitle'
import {ThemedButton} from '../../common/look/ThemedButton'
import {TrackedScrollView} from '../../common/look/TrackedScrollView'
import {NoNetwork} from '../../common/NoNetwork'
import {openTerms} from '../../common/pay/terms/openTerms'
import {EquityList} from '../../common/plans/EquityList'
import {withLoading} from '../../core/loading'
import {useNavigate} from '../../core/navigation'
import {PurchasePopCheck, requestStrategyRights} from '../../core/services/plans'
import {UserAiInsightLanguageSet} from '../../core/services/resources'
import {getServiceTitle} from '../../core/texts/getServiceTitle'
import {useLoadReport} from '../../core/track/useLoadReport'
import {useScreenParams} from '../../core/useScreenParams'
import {AcquireFreeTrialCard} from '../cards/AcquireFreeTrialCard'
import {useGiftedPlan} from './useGiftedPlan'

const screen = 'vGiftStrategy'
/** Grades with their own card design on this screen. Others look like Starter. */
const styledGradePattern = /^(basic|plus|entry)$/i

/** Screen for a plan that the user has received as a gift. Leads to the selection of cameras for it. */
export function GiftedPlanScreen() {
  const {strategyId} = useScreenParams<'GiftStrategy'>()
  const {colors, isRTL} = usePluginTheme()
  const {c10, c40, c41, c43} = colors
  const [barHeight, setBarHeight] = useState(0)
  const go = useNavigate()
  const leave = useLeave()
  const runLocked = useContainerLock()
  const report = useLoadReport({screen})
  useOnMount(() => {
    UserAiInsightLanguageSet().catch(reportError)
    report.viewed()
  })

  const gift = useGiftedPlan(strategyId, report)
  const benefits = useLoad({load: async () => (strategyId ? requestStrategyRights({id: strategyId}) : undefined)})
  const {plan} = gift
  const grade = plan?.grade || 'basic'

  async function activate() {
    const {reason} = await withLoading(PurchasePopCheck({getThird: true, getContact: true}))
    if (reason === 'noValidDevice') toast.info(t('widget_device_select_device_no_available_device'))
    else go({route: 'vipStrategySelectDevice', params: {strategyId, fromGiftStrategy: true}, how: 'push'})
  }

  return (
    <DirectedView rtl={isRTL} style={[styles.page, {backgroundColor: c43}]}>
      <Header title={getServiceTitle()} />
      {gift.status === 'failed' && !plan && (
        <NoNetwork onRefresh={() => void Promise.all([gift.reload(), benefits.reload()])} />
      )}
      {plan && (
        <>
          <TrackedScrollView
            v_screen_name={screen}
            showsVerticalScrollIndicator={false}
            style={styles.page}
            contentContainerStyle={{paddingBottom: barHeight + 20}}
          >
            <SuccessTitle style={styles.head}>
              {t('common.tip.congratulations') + getPunctuation().exclamation}
            </SuccessTitle>
            <AppText size={15} color={c41} style={styles.text}>
              {t('service_acquire_free_trial_subtitle', {param0: getServiceTitle()})}
            </AppText>
            <AcquireFreeTrialCard
              strategy={plan}
              showFreeTips
              designGrade={styledGradePattern.test(grade) ? grade : 'starter'}
              elementId="vipStrategyGiftStrategy_card_ecbc0e"
            />
            <View style={styles.benefits}>
              <AppText role="heading" size={18} color={c40} style={styles.title}>
                {t('equity.equityTips')}
              </AppText>
              <EquityList equityList={benefits.data?.rightsList} type={grade} />
            </View>
          </TrackedScrollView>
          <BottomBar
            shadow
            needLinear={false}
            style={[styles.bar, {backgroundColor: c43}]}
            onLayout={({nativeEvent}) => setBarHeight(nativeEvent.layout.height)}
          >
            <View style={styles.buttons}>
              <View style={styles.half}>
                <ThemedButton type="default" elementId="vipStrategyGiftStrategy_later_8f388a" onPress={leave}>
                  {t('button.Later')}
                </ThemedButton>
              </View>
              <View style={styles.half}>
                <ThemedButton
                  elementId="vipStrategyGiftStrategy_activate_8f388a"
                  onPress={() => void runLocked(() => activate().catch(reportError))}
                >
                  {t('service.action.activate')}
                </ThemedButton>
              </View>
            </View>
            <TouchableView
              role="link"
              elementId="vipStrategyGiftStrategy_service_6cbf5b"
              hitSlop={15}
              style={styles.terms}
              onPress={() => void openTerms().catch(reportError)}
            >
              <AppText size={12} color={c10}>
                {t('label.terms')}
              </AppText>
            </TouchableView>
          </BottomBar>
        </>
      )}
    </DirectedView>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1},
  head: {paddingHorizontal: 25, paddingVertical: 10},
  title: {flexShrink: 1, fontWeight: 'bold'},
  text: {marginBottom: 15, paddingHorizontal: 25},
  benefits: {gap: 15, marginTop: 25, paddingHorizontal: 25},
  bar: {position: 'absolute', paddingTop: 20, paddingHorizontal: 25, borderTopStartRadius: 15, borderTopEndRadius: 15},
  buttons: {flexDirection: 'row', gap: 15},
  // Gives more space to the button with the longer label.
  half: {flexGrow: 1, flexShrink: 1, minWidth: '40%'},
  terms: {marginTop: 12, alignSelf: 'center'},
})
