import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {showOpenFailure} from '@app/services/base/showOpenFailure'
import {kitSizes} from '@app/services/ui/kitSizes'
import {TouchableView} from '@app/services/ui/TouchableView'
import {DirectedView} from '@app/ui/DirectedView'
import {useIsFocused} from '@react-navigation/native'
import {useState} from 'react'
import {Animated, StyleSheet} from 'react-native'
import {ApplePayRenewRemindModal} from '../../common/buybar/ApplePayRenewRemindModal'
import {IntroduceBuyBar} from '../../common/buybar/IntroduceBuyBar'
import {useBuyCheck} from '../../common/buying/useBuyCheck'
import {FadingHeader} from '../../common/header/FadingHeader'
import {useFadingHeader} from '../../common/header/useFadingHeader'
import {IntroduceSections} from '../../common/introduce/IntroduceSections'
import {TestPurchaseFab} from '../../common/introduce/TestPurchaseFab'
import {PlanIcon} from '../../common/look/PlanIcon'
import {useApp} from '../../core/appModel'
import {gotoRecycleBinRecordList} from '../../core/bridge'
import {useGoBackOrExit} from '../../core/navigation'
import {supportRecycle} from '../../core/settings/versionGates'
import {getServiceTitle} from '../../core/texts/getServiceTitle'
import {useLoadReport} from '../../core/track/useLoadReport'
import {useOnScreenView} from '../../core/track/useOnScreenView'
import {useScreenParams} from '../../core/useScreenParams'
import {MyPlanEntry} from '../devices/MyPlanEntry'
import {MAX_SHOWN_CAMERAS, SupportDeviceStrip} from '../devices/SupportDeviceStrip'

/** Screen that introduces the plans to a user who hasn't chosen a camera yet. */
export function PlanIntroductionScreen() {
  const params = useScreenParams<'vipStrategyIntroduceForUser'>()
  const {startTime, ApplePayRenewRemindFirstShow = true, suppressAutoModalsAfterReset = false} = params
  const {colors, isRTL} = usePluginTheme()
  const isFocused = useIsFocused()
  const leave = useGoBackOrExit()
  const checkPurchase = useBuyCheck()
  const header = useFadingHeader()
  const report = useLoadReport({screen: 'vMyServiceDetail', startTime, isLoadTimedFromHere: true})
  const {promotionGet, promotionActivityList} = useApp(app => app)
  /** Undefined until the cameras have loaded. After a failure, it's 0. */
  const [cameraCount, setCameraCount] = useState<number>()
  const [grade, setGrade] = useState<string>()
  const shownCameraCount = Math.min(MAX_SHOWN_CAMERAS, cameraCount ?? 0)
  const isViewReady = promotionGet && cameraCount !== undefined
  useOnScreenView(
    () => report.viewed({v_activity_list: promotionActivityList, v_device_number: shownCameraCount}),
    isViewReady,
    cameraCount,
  )

  return (
    <DirectedView rtl={isRTL} style={[styles.page, {backgroundColor: colors.c54a}]}>
      <FadingHeader
        title={getServiceTitle()}
        header={header}
        onBackPress={leave}
        right={
          supportRecycle() && (
            <TouchableView
              elementId="vipStrategyMyServiceDetail_History_8028c8"
              aria-label={t('me_service_unbind_device_cloud_recordings')}
              hitSlop={6}
              onPress={() => void gotoRecycleBinRecordList().catch(showOpenFailure)}
            >
              <PlanIcon name="icon_historyyunluxiang" size={32} />
            </TouchableView>
          )
        }
      />
      <Animated.ScrollView
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={header.onScroll}
      >
        <SupportDeviceStrip
          top={header.height}
          // `loadEnded` only reports the first load, during which the cameras from the cache are visible.
          onLastResultShown={() => report.loadEnded(true, 'cache')}
          onLoadEnded={(isLoaded, loadedCount) => {
            report.loadEnded(isLoaded)
            setCameraCount(loadedCount)
          }}
        />
        <MyPlanEntry />
        <IntroduceSections fromMyServiceDetail onGrade={setGrade} />
      </Animated.ScrollView>
      <IntroduceBuyBar checkPurchase={checkPurchase} initLevel={grade} />
      <TestPurchaseFab elementIdPrefix="vipStrategyMyServiceDetail_testFab" bottomOffset={kitSizes.bottomHeight + 72} />
      <ApplePayRenewRemindModal
        isAllowed={isFocused && ApplePayRenewRemindFirstShow && !suppressAutoModalsAfterReset}
      />
    </DirectedView>
  )
}

const styles = StyleSheet.create({page: {flex: 1}})
