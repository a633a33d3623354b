import {t} from '@app/runtime/i18n/t'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import {DirectedView} from '@app/ui/DirectedView'
import {StyleSheet} from 'react-native'
import {FooterButton} from '../common/look/FooterButton'
import {TrackedScrollView} from '../common/look/TrackedScrollView'
import {buildPayClickEvent} from '../common/pay/buildPayClickEvent'
import {usePurchase} from '../common/pay/order/usePurchase'
import {toPriceTag} from '../common/prices/toPriceTag'
import {PayType} from '../core/goods/types'
import {useGoBackOrExit} from '../core/navigation'
import {pickDeviceRef} from '../core/pickDeviceRef'
import {getUnparsedCameras} from '../core/records/parseCamera'
import {useClickTracking} from '../core/track/useClickTracking'
import {useLoadReport} from '../core/track/useLoadReport'
import {usePlanTracking} from '../core/track/usePlanTracking'
import type {Device} from '../core/types'
import {useScreenParams} from '../core/useScreenParams'
import {AppStorePriceTerms} from './AppStorePriceTerms'
import {buildReplacedOrderFields} from './buildReplacedOrderFields'
import {fetchLargerAppStorePlan, type LargerAppStorePlan} from './fetchLargerAppStorePlan'
import {PlanChangeCard} from './PlanChangeCard'
import {PlanChangeLabel} from './PlanChangeLabel'
import {useUpgradeOffers} from './useUpgradeOffers'

/** Name of this screen in the events for scrolling and paying. All other events use `screen`. */
const PAY_SCREEN = 'vUpgradeIOSStrategyByChannel'

/**
 * Screen that upgrades an App Store plan to cover more cameras, because the App Store doesn't allow a second
 * subscription.
 */
export function LargerAppStorePlanScreen() {
  const params = useScreenParams<'vipStrategyUpgraderForChannel'>()
  const {deviceId, channelId, productId, strategyId, strategy, operateId = '', startTime, fromFree} = params
  const devices = parsePassedCameras(params.deviceList)
  const places = params.places ?? devices.length
  const [firstCamera] = devices
  const {colors, isRTL} = usePluginTheme()
  const {c40, c41, c43} = colors
  const leave = useGoBackOrExit()
  const tracking = usePlanTracking()

  /** Name of this screen in analytics, which says where the user came from. */
  const screen = fromFree ? 'vAddCamUpgradeiOSPlan' : 'vSubscribeUpgradeiOSPlan'
  const trackClick = useClickTracking({screen, camera: firstCamera})
  // Unlike the other events, the one for a created order names no camera if there are several.
  const onlyCamera = devices.length === 1 ? firstCamera : undefined
  const trackSubmit = useClickTracking({screen: PAY_SCREEN, camera: onlyCamera})
  const report = useLoadReport({screen, camera: firstCamera, containerEventName: screen, startTime})
  useOnMount(() => report.viewed())
  const {data, hasFailed, currentOffers} = useUpgradeOffers<LargerAppStorePlan>({
    load: shown => fetchLargerAppStorePlan({strategyId, strategy, operateId, deviceList: devices, places, shown}),
    getPricedOffers: ({goods}) => [{goods, now: goods.salePrice}],
    report,
    leave,
  })
  const purchase = usePurchase(currentOffers)

  function buy({goods, operateId: orderNo}: LargerAppStorePlan) {
    trackClick(`${screen}_Continue`)
    const payClick = buildPayClickEvent({
      goods,
      payType: PayType.APPLE_PAY,
      amount: goods.salePrice,
      devices,
      device: firstCamera ?? {},
      screen: PAY_SCREEN,
    })
    tracking.sendPayClick(payClick)
    void purchase({
      tapped: {goods, tag: toPriceTag(goods, goods.salePrice)},
      payAppId: PayType.APPLE_PAY,
      plan: strategyId,
      order: {deviceList: devices, extendProps: buildReplacedOrderFields(orderNo, params.cancel_operateId)},
      from: 'channelUpgrade',
      returnTo: {deviceId, productId, channelId, isDeviceShare: String(params.isDeviceShare)},
      screen,
      onOrderCreated: () => trackSubmit(`${PAY_SCREEN}_Submit`, {v_option_clicked: 'vApplepaySubscribe'}),
    })
  }

  return (
    <DirectedView rtl={isRTL} style={[styles.page, {backgroundColor: c43}]}>
      <Header onBackPress={leave} />
      {data && (
        <>
          <TrackedScrollView
            v_screen_name={PAY_SCREEN}
            showsVerticalScrollIndicator={false}
            style={styles.page}
            contentContainerStyle={styles.content}
          >
            <AppText role="heading" size={23} color={c40} style={styles.title}>
              {t('service_upgrade_page_title')}
            </AppText>
            <PlanChangeLabel text={t('service_plan_add_new_device_current_plan')} />
            <PlanChangeCard plan={data.current} />
            <PlanChangeLabel text={t('service_plan_add_new_device_new_plan')} />
            <PlanChangeCard plan={data.goods} />
            <AppText size={11} color={c41} style={styles.note}>
              {`* ${t('service_dual_lens_cameras_explain')}`}
            </AppText>
          </TrackedScrollView>
          {hasFailed ? (
            <FooterButton label={t('services:common_retry')} onPress={currentOffers.refetch} />
          ) : (
            <FooterButton
              label={t('mobile_common_go_on')}
              elementId="UpgradeIOSForChannel_continue_b79a8b"
              onPress={() => buy(data)}
            >
              <AppStorePriceTerms goods={data.goods} text={t('service_upgrade_page_tips1')} />
            </FooterButton>
          )}
        </>
      )}
    </DirectedView>
  )
}

const parsePassedCameras = (list: unknown): Device[] => getUnparsedCameras(list).map(camera => pickDeviceRef(camera))

const styles = StyleSheet.create({
  page: {flex: 1},
  content: {gap: 15, paddingHorizontal: 25, paddingBottom: 30},
  title: {fontWeight: 'bold'},
  note: {lineHeight: 17},
})
