import {t} from '@app/runtime/i18n/t'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {kitSizes} from '@app/services/ui/kitSizes'
import {AppText} from '@app/ui/AppText'
import {useIsFocused} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'
import {StyleSheet} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {ApplePayRenewRemindModal} from '../../common/buybar/ApplePayRenewRemindModal'
import {IntroduceBuyBar} from '../../common/buybar/IntroduceBuyBar'
import {useBuyCheck} from '../../common/buying/useBuyCheck'
import {IntroduceSections} from '../../common/introduce/IntroduceSections'
import {TestPurchaseFab} from '../../common/introduce/TestPurchaseFab'
import {PageFrame} from '../../common/look/PageFrame'
import {TrackedScrollView} from '../../common/look/TrackedScrollView'
import {useApp} from '../../core/appModel'
import {string2bool} from '../../core/devices'
import {useGoBackOrExit} from '../../core/navigation'
import {buildInfo} from '../../core/settings/buildInfo'
import {protectModuleConfig} from '../../core/settings/config'
import {useLoadReport} from '../../core/track/useLoadReport'
import {useScreenParams} from '../../core/useScreenParams'
import {DeviceBuyBar} from './DeviceBuyBar'
import {usePurchaseOptions} from './usePurchaseOptions'

/** Screen that introduces the plans, either for one camera or for the user in general. */
export function ServiceIntroductionScreen() {
  const params = useScreenParams<'vipStrategyServiceIntroduce'>()
  const {deviceId, channelId, productId, enter_from: enterFrom = ''} = params
  const isShare = string2bool(params.isShare)
  const device = deviceId ? {deviceId, channelId, productId} : undefined
  const {colors} = usePluginTheme()
  const {bottom} = useSafeAreaInsets()
  const isFocused = useIsFocused()
  const leave = useGoBackOrExit()
  const {promotionGet: arePromotionsLoaded, promotionActivityList} = useApp(app => app)
  const purchaseOptions = usePurchaseOptions(device, enterFrom)
  const checkPurchase = useBuyCheck(device && {...device, devPaasFlag: purchaseOptions.devPaasFlag})
  const [grade, setGrade] = useState<string>()
  // `DeviceBuyBar` hides itself if it has no button to show.
  const hasBar = !device || purchaseOptions.showsCardButton || purchaseOptions.showsBuyButton

  const report = useLoadReport({screen: 'vIntroduce', camera: {deviceId, channelId, productId}})
  useOnMount(() => report.loadEnded(true))
  const reportView = useEffectEvent(() => report.viewed({v_activity_list: promotionActivityList}))
  useEffect(() => {
    if (arePromotionsLoaded) reportView()
  }, [arePromotionsLoaded])

  return (
    <PageFrame
      background={colors.c54a}
      header={<Header title={t('page.title.common')} onBackPress={leave} />}
      scroll={false}
      foreground={
        <>
          {device ? (
            <DeviceBuyBar
              device={{...device, isShare}}
              checkPurchase={checkPurchase}
              purchaseOptions={purchaseOptions}
              grade={grade}
            />
          ) : (
            <IntroduceBuyBar checkPurchase={checkPurchase} initLevel={grade} />
          )}
          <TestPurchaseFab
            elementIdPrefix="vipStrategyServiceIntroduce_testFab"
            bottomOffset={hasBar ? kitSizes.bottomHeight + 72 : undefined}
          />
          <ApplePayRenewRemindModal isAllowed={isFocused} />
        </>
      }
    >
      <TrackedScrollView v_is_shared_device={isShare} showsVerticalScrollIndicator={false}>
        <IntroduceSections
          deviceInfo={device && {...device, isShare, devPaasFlag: purchaseOptions.devPaasFlag}}
          withoutBanner={purchaseOptions.isPurchaseBlocked}
          onGrade={setGrade}
          beforeFaq={
            protectModuleConfig.isTest && (
              <AppText size={12} color={colors.c42} style={styles.version}>
                {`${buildInfo.version}_${buildInfo.timestap}`}
              </AppText>
            )
          }
          faqStyle={!hasBar && {marginBottom: bottom + 20}}
        />
      </TrackedScrollView>
    </PageFrame>
  )
}

const styles = StyleSheet.create({version: {marginTop: 15, textAlign: 'center'}})
