import {t} from '@app/runtime/i18n/t'
import {isIos} from '@app/runtime/phone/isAndroid'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {kitSizes} from '@app/services/ui/kitSizes'
import {DirectedView} from '@app/ui/DirectedView'
import {useIsFocused} from '@react-navigation/native'
import {useRef} from 'react'
import {Animated, type ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'
import {ApplePayRenewRemindModal} from '../../common/buybar/ApplePayRenewRemindModal'
import {FadingHeader} from '../../common/header/FadingHeader'
import {useFadingHeader} from '../../common/header/useFadingHeader'
import {TestPurchaseFab} from '../../common/introduce/TestPurchaseFab'
import {exactDeviceKey} from '../../core/cameraKeys'
import {pickByGrade} from '../../core/grades/pickByGrade'
import type {Routes} from '../../core/routes'
import {useClickTracking} from '../../core/track/useClickTracking'
import type {DeviceRef} from '../../core/types'
import {useScreenParams} from '../../core/useScreenParams'
import {UserGuideOverlay} from '../guide/UserGuideOverlay'
import {GuideContext, useUserGuide} from '../guide/useUserGuide'
import {getFreePeriodLabelKey, type ServicePage} from '../rules/buildServicePage'
import {HeaderIcons} from './HeaderIcons'
import {ServiceBottomButtons} from './ServiceBottomButtons'
import {ServiceContent} from './ServiceContent'
import {ServiceDialogs} from './ServiceDialogs'
import {UnusedPlansReminder} from './UnusedPlansReminder'
import {useAutomaticPopups} from './useAutomaticPopups'
import {useBenefitGuide} from './useBenefitGuide'
import {useDeviceService} from './useDeviceService'
import {useServiceActions} from './useServiceActions'
import {useServiceViewTracking} from './useServiceViewTracking'

type Params = Routes['vipStrategyServiceDetail']

/**
 * Screen with a camera's plans and benefits. Remounted for each camera, so that it never shows another camera's offers.
 */
export function DeviceServiceScreen() {
  const params = useScreenParams<'vipStrategyServiceDetail'>()
  const {deviceId = '', channelId, productId} = params
  const device = {deviceId, channelId, productId}
  return <DeviceServiceView key={exactDeviceKey(device)} device={device} params={params} />
}

function DeviceServiceView({device, params}: {device: DeviceRef; params: Params}) {
  const {enter_from: enterFrom = '', startTime, ApplePayRenewRemindFirstShow = true} = params
  const {colors, isRTL} = usePluginTheme()
  const {width} = useWindowDimensions()
  const isFocused = useIsFocused()
  const service = useDeviceService({device, enterFrom, startTime})
  const {serviceData, page} = service
  const onClick = useClickTracking({screen: 'vDeviceServiceManagement', camera: device, isShare: page.isShare})
  const actions = useServiceActions(device, service, onClick)
  const popups = useAutomaticPopups(device, service, isFocused)
  useServiceViewTracking(device, service)
  const header = useFadingHeader({v_screen_name: 'vDeviceServiceManagement', v_is_shared_device: page.isShare})
  const guideTargets = useUserGuide()
  const scroll = useRef<ScrollView>(null)
  const content = useRef<View>(null)
  const guide = useBenefitGuide(popups.mayStartGuide, scroll)
  const {currentStrategyForFooter: currentPlan} = page

  return (
    <GuideContext value={guideTargets}>
      <DirectedView rtl={isRTL} style={[styles.page, {backgroundColor: colors.c54}]}>
        <FadingHeader
          title={service.camera.deviceName ?? ''}
          header={header}
          hasBackground={!currentPlan.serviceTime}
          onBackPress={actions.goBack}
          right={
            page.packageUsing && (
              <HeaderIcons
                device={device}
                page={page}
                isIspDev={serviceData.isp?.isIspDev ?? false}
                onClick={onClick}
              />
            )
          }
        />
        <Animated.ScrollView
          ref={scroll}
          bounces={false}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={header.onScroll}
        >
          <View
            ref={content}
            collapsable={false}
            style={{paddingTop: header.height, paddingBottom: getBottomSpace(page)}}
            onLayout={guide.measureContent}
          >
            {page.pageGrade !== '' && (
              <FastImage
                source={pickByGrade('guanliye', page.pageGrade)}
                resizeMode="stretch"
                style={[styles.background, {width, height: (width * 610) / 750}, isRTL && styles.mirrored]}
              />
            )}
            <ServiceContent
              device={device}
              enterFrom={enterFrom}
              service={service}
              actions={actions}
              popups={popups}
              onClick={onClick}
            />
          </View>
        </Animated.ScrollView>
        <ServiceBottomButtons
          mode={page.mode}
          isUsing={page.packageUsing}
          guideVisible={guide.isActive}
          cheapList={serviceData.cheapList}
          renewFreeMainLabel={t(getFreePeriodLabelKey(serviceData.free?.renew?.serviceTime))}
          isp={serviceData.isp}
          onGiftPress={actions.onGiftPress}
          onMainPress={actions.onMainPress}
        />
        {/* The invitation to set up an agent opens first, even if the guide is due at the same moment. */}
        {guide.isRendered && !popups.showsAgentInvitation && (
          <UserGuideOverlay
            servicePage={page}
            scroll={scroll}
            content={content}
            contentHeight={guide.contentHeight}
            headerHeight={header.height}
            onShown={guide.onShown}
            onClose={guide.close}
          />
        )}
        <ServiceDialogs service={service} actions={actions} onClick={onClick} />
        <UnusedPlansReminder
          device={device}
          isOpen={popups.showsUnusedReminder}
          onClose={popups.closeUnusedReminder}
          openUnused={actions.openUnused}
        />
        <TestPurchaseFab elementIdPrefix="vipStrategyServiceDetail_testFab" bottomOffset={kitSizes.bottomHeight + 72} />
        <ApplePayRenewRemindModal
          isAllowed={ApplePayRenewRemindFirstShow && popups.isNothingPending && !guide.isActive}
        />
      </DirectedView>
    </GuideContext>
  )
}

/** Returns the space below the content, which must stay clear of the bottom bar. */
function getBottomSpace({mode, packageUsing}: ServicePage): number {
  const hasBottomBar = mode !== 'none'
  if (!packageUsing) return hasBottomBar ? kitSizes.bottomHeight + 40 : 40
  if (!hasBottomBar) return 80
  // The bar is higher on iOS.
  return isIos() ? 140 : 120
}

const styles = StyleSheet.create({
  page: {flex: 1},
  background: {position: 'absolute', top: 0, start: 0},
  mirrored: {transform: [{scaleX: -1}]},
})
