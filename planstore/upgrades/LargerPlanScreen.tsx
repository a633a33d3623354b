import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import {DirectedView} from '@app/ui/DirectedView'
import {StyleSheet} from 'react-native'
import {FooterButton} from '../common/look/FooterButton'
import {TrackedScrollView} from '../common/look/TrackedScrollView'
import {buildPayClickEvent} from '../common/pay/buildPayClickEvent'
import {useContainer} from '../core/containers'
import {isAddDeviceFreeTrialActivate} from '../core/entryPoints'
import {getPlanImages, type PlanImages} from '../core/grades/getPlanImages'
import {useGoBackOrExit} from '../core/navigation'
import {toDeviceRef} from '../core/records/toDeviceRef'
import {getServiceTitle} from '../core/texts/getServiceTitle'
import {useLoadReport} from '../core/track/useLoadReport'
import {useOnScreenView} from '../core/track/useOnScreenView'
import {usePlanTracking} from '../core/track/usePlanTracking'
import {useScreenParams} from '../core/useScreenParams'
import {fetchLargerPlanOffer, type LargerPlanOffer} from './fetchLargerPlanOffer'
import {getFirstPaymentNote} from './getFirstPaymentNote'
import {PlanChangeCard} from './PlanChangeCard'
import {PlanChangeLabel} from './PlanChangeLabel'
import {UpgradePayBar} from './UpgradePayBar'
import {useUpgradeOffers} from './useUpgradeOffers'

const SCREEN = 'vUpgradePlanByDevicesNumber'
/** Name of the screen in the events for scrolling and for a tap on a payment method. */
const ACTION_SCREEN = 'upgradePackageByDeviceNum'

/** Screen that upgrades an auto-renewing plan to cover one more camera. */
export function LargerPlanScreen() {
  const params = useScreenParams<'vipStrategyUpgradePackageByDeviceNum'>()
  const {isShare, enter_from = '', startTime} = params
  const device = toDeviceRef(params)
  const {colors, isRTL} = usePluginTheme()
  const {c40, c41, c43} = colors
  const {launch} = useContainer()
  const leave = useGoBackOrExit()
  const tracking = usePlanTracking()
  const report = useLoadReport({screen: SCREEN, camera: device, startTime})
  useOnScreenView(() => report.viewed())
  const {data, hasFailed, currentOffers} = useUpgradeOffers<LargerPlanOffer>({
    load: shown =>
      fetchLargerPlanOffer({
        device,
        strategyId: params.strategyId,
        // When the user returns, this upgrade may already have been bought, so fetch it again.
        prefetchedOffer: shown ? undefined : params.upgradeInfo,
      }),
    getPricedOffers: ({goods, price}) => [{goods, ...price}],
    report,
    leave,
  })
  if (!data) return null

  const {current, goods, price, devices, isMultiCamera, inAppStore} = data
  const isAddingCamera = isAddDeviceFreeTrialActivate({...launch, enter_from})
  const notes = [inAppStore ? 'vasGoods:service_ios_modify_plan_same_level_txt' : getFirstPaymentNote(price.now)]
  if (isMultiCamera) notes.push('service_dual_lens_cameras_explain')

  function trackPress(payType: string) {
    const click = buildPayClickEvent({
      goods,
      payType,
      amount: price.now,
      devices,
      device,
      screen: ACTION_SCREEN,
      // In analytics, every purchase on this screen counts as discounted, whatever its price.
      markType: 'Single write-down',
      more: {v_is_shared_device: isShare},
    })
    tracking.sendPayClick(click)
  }

  return (
    <DirectedView rtl={isRTL} style={[styles.page, {backgroundColor: c43}]}>
      <Header onBackPress={leave} />
      <TrackedScrollView
        v_screen_name={ACTION_SCREEN}
        v_is_shared_device={isShare}
        style={styles.page}
        contentContainerStyle={styles.content}
      >
        {isAddingCamera && (
          <AppText role="heading" size={20} color={c40}>
            {t('service_plan_add_new_device_title', {param0: getServiceTitle()})}
          </AppText>
        )}
        <PlanChangeLabel text={t('service_plan_add_new_device_current_plan')} />
        <PlanChangeCard plan={current} images={getCardImages(current.grade)} />
        <PlanChangeLabel text={t('service_plan_add_new_device_new_plan')} />
        <PlanChangeCard plan={goods} images={getCardImages(goods.grade)} />
        {notes.map(key => (
          <AppText key={key} size={11} color={c41} style={styles.note}>
            {t(key)}
          </AppText>
        ))}
      </TrackedScrollView>
      {hasFailed ? (
        <FooterButton label={t('services:common_retry')} onPress={currentOffers.refetch} />
      ) : (
        <UpgradePayBar
          priced={{goods, ...price}}
          currentOffers={currentOffers}
          strategyId={current.id}
          deviceList={devices}
          returnTo={{...device, isDeviceShare: String(isShare)}}
          screen={SCREEN}
          onPress={trackPress}
        />
      )}
    </DirectedView>
  )
}

const gradesWithImages = ['starter', 'entry', 'basic', 'plus', 'pro']

/** Returns the images of a plan card. Unlike elsewhere, grades without images of their own use those of Basic. */
function getCardImages(grade: string): PlanImages {
  const hasOwnImages = gradesWithImages.includes(grade.toLowerCase())
  return getPlanImages(hasOwnImages ? grade : 'basic')
}

const styles = StyleSheet.create({
  page: {flex: 1},
  content: {gap: 15, paddingHorizontal: 25, paddingBottom: 30},
  note: {lineHeight: 17},
})
