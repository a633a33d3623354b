import {t} from '@app/runtime/i18n/t'
import {PerformanceMeasureView} from '@app/runtime/perf/PerformanceMeasureView'
import {useLoad} from '@app/runtime/screen/useLoad'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {BottomBar} from '../common/look/BottomBar'
import {PageFrame} from '../common/look/PageFrame'
import {SuccessTitle} from '../common/look/SuccessTitle'
import {ThemedButton} from '../common/look/ThemedButton'
import {HubPlanCard} from '../common/plans/HubPlanCard'
import {useNavigate} from '../core/navigation'
import {getStrategyIdByOrder} from '../core/services/orders'
import {checkHasAI, fetchPlanDetail} from '../core/services/plans'
import {useScreenParams} from '../core/useScreenParams'

/** Screen that shows the plan a camera got from a promotion. */
export function PromotionResultScreen() {
  const {orderNo = '', deviceId, channelId, productId} = useScreenParams<'vipStrategyPromotionResult'>()
  const {c40, c43} = usePluginTheme().colors
  const go = useNavigate()
  const plan = useLoad({
    async load() {
      const {strategyId} = await getStrategyIdByOrder({orderNo})
      if (!strategyId) throw new Error(`Order ${orderNo} has no plan yet`)
      const {strategyInfo} = await fetchPlanDetail(strategyId)
      return strategyInfo
    },
  }).data
  // Without `nextDeductTime`, the card shows the end of the plan as the date of the next charge.
  const cardPlan = plan && {...plan, nextDeductTime: ''}
  return (
    <PerformanceMeasureView screenName="vipStrategyPromotionResult" interactive={Boolean(plan)}>
      <PageFrame
        background={c43}
        header={<Header noBack />}
        foreground={
          <BottomBar>
            <ThemedButton
              elementId="vipStrategy_Promotion_complete_a2148d"
              onPress={() =>
                go({route: 'vipStrategyServiceDetail', params: {deviceId, channelId, productId}, how: 'pastOffers'})
              }
            >
              {t('common_complete')}
            </ThemedButton>
          </BottomBar>
        }
      >
        <View style={styles.content}>
          <SuccessTitle style={styles.title}>{t('result.pay.success')}</SuccessTitle>
          {cardPlan && <HubPlanCard strategy={cardPlan} />}
          {plan && checkHasAI(plan.rightList) && (
            <AppText size={12} color={c40} style={styles.note}>
              {t('result.AIdetection')}
            </AppText>
          )}
        </View>
      </PageFrame>
    </PerformanceMeasureView>
  )
}

const styles = StyleSheet.create({
  content: {gap: 25, paddingHorizontal: 25, paddingBottom: 20},
  title: {paddingVertical: 10},
  note: {lineHeight: 18},
})
