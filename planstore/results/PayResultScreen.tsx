import {t} from '@app/runtime/i18n/t'
import {PerformanceMeasureView} from '@app/runtime/perf/PerformanceMeasureView'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import {announceToScreenReader} from '@app/ui/announceToScreenReader'
import {useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {PageFrame} from '../common/look/PageFrame'
import {PlanIcon} from '../common/look/PlanIcon'
import {ThemedButton} from '../common/look/ThemedButton'
import {readStore} from '../core/appModel'
import {getImage} from '../core/images/getImage'
import {useLoadReport} from '../core/track/useLoadReport'
import {useScreenParams} from '../core/useScreenParams'
import {parsePayResultParams} from './parsePayResultParams'
import {usePayResult} from './usePayResult'

const successView = {image: 'result_success', text: 'cloudStorageDetail.myUnenabledCloud.success'} as const
/** Image and text for each status of the payment. While it's pending, an icon replaces the image. */
const views = {
  pending: {image: undefined, text: 'payResult.pending'},
  success: successView,
  // Paid, but not delivered yet.
  unship: successView,
  fail: {image: 'result_fail', text: 'payResult.failInfo'},
  unknown: {image: 'result_fail', text: 'service.abormal.networkStatus'},
} as const

/** Default screen after a payment. Checks whether the payment succeeded and then opens the purchased plan. */
export function PayResultScreen() {
  const params = useScreenParams<'vipStrategyPayResult'>()
  const [payment] = useState(() => {
    const fallbacks = readStore().orderData
    return parsePayResultParams({...fallbacks, ...params})
  })
  const result = usePayResult(payment)
  const {image, text} = views[result.status]
  useEffect(() => announceToScreenReader(t(text)), [text])
  const {c10, c40, c43} = usePluginTheme().colors
  const report = useLoadReport({screen: 'vPayResult'})
  useOnMount(() => {
    // Without an order, this screen only leads to another one.
    if (!payment.orderNo) return
    report.viewed({v_is_shared_device: payment.isShare})
    report.loadEnded(true)
  })

  return (
    <PerformanceMeasureView screenName="vipStrategyPayResult" interactive>
      <PageFrame background={c43} header={<Header title={t('common.title.payResult')} />}>
        <View style={styles.body}>
          {image ? (
            <FastImage source={getImage(image)} style={styles.image} />
          ) : (
            <PlanIcon name="icon_search" size={90} color={[c10, c43, c43]} />
          )}
          <AppText size={16} color={c40} style={styles.text}>
            {t(text)}
          </AppText>
          <PayResultButtons {...result} />
        </View>
      </PageFrame>
    </PerformanceMeasureView>
  )
}

const CONFIRM_ID = 'vipStrategyPayResult_confirm_1abfb0'

function PayResultButtons({status, retry, showPlanOrOrder, showOrder}: ReturnType<typeof usePayResult>) {
  if (status === 'pending') return null
  if (status === 'unknown')
    return (
      <>
        <ThemedButton elementId={CONFIRM_ID} onPress={retry}>
          {t('services:common_retry')}
        </ThemedButton>
        <ThemedButton type="text" onPress={showOrder}>
          {t('message_message_godetail')}
        </ThemedButton>
      </>
    )
  return (
    <ThemedButton elementId={CONFIRM_ID} onPress={showPlanOrOrder}>
      {t('alert.confirmText')}
    </ThemedButton>
  )
}

const styles = StyleSheet.create({
  body: {alignItems: 'center', gap: 10, paddingHorizontal: 37, paddingTop: 60},
  image: {width: 90, height: 90},
  text: {marginTop: 10, marginBottom: 30, textAlign: 'center'},
})
