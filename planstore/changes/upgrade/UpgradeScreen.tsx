import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {PerformanceMeasureView} from '@app/runtime/perf/PerformanceMeasureView'
import {useLoad} from '@app/runtime/screen/useLoad'
import {type RouteProp, useRoute} from '@react-navigation/native'
import {useEffect, useEffectEvent} from 'react'
import {StyleSheet} from 'react-native'
import {BottomBar} from '../../common/look/BottomBar'
import {ThemedButton} from '../../common/look/ThemedButton'
import {planPayClick} from '../../common/pay/planPayClick'
import {protectModuleConfig} from '../../core/config'
import {useLeaveStore} from '../../core/go'
import {type Goods, PayType} from '../../core/goods/types'
import {withLoading} from '../../core/loading'
import {readPlanDetail} from '../../core/records/readPlanDetail'
import type {Routes} from '../../core/routes'
import {getStrategyDeviceList} from '../../core/services/plans'
import {tellFailed} from '../../core/tellFailed'
import {useLoadReport} from '../../core/track/useLoadReport'
import {useStoreTracking} from '../../core/track/useStoreTracking'
import type {Id} from '../../core/types'
import {loadUpgrades, type Upgrades} from './loadUpgrades'
import {UpgradeChoice} from './UpgradeChoice'
import {UpgradePayBar} from './UpgradePayBar'
import {firstOffer} from './upgradeGoods'
import {useAppStoreUpgrade} from './useAppStoreUpgrade'
import {usePricedOffer} from './usePricedOffer'

const screen = 'vUpgradePlanSelectPlan'
type Params = Routes['vipStrategyUpgrade']

/** Turns a plan in use into one of a higher grade or a longer time. */
export function UpgradeScreen() {
  const params: Params = useRoute<RouteProp<Routes, 'vipStrategyUpgrade'>>().params ?? {}
  const {strategyId = '', level, serviceTime, channelNum, deviceId, channelId, productId, isShare} = params
  const leave = useLeaveStore()
  const report = useLoadReport({screen})
  const seen = useEffectEvent(() =>
    report.seen({
      v_is_shared_device: isShare,
      device_code: deviceId,
      v_product_id: productId,
      deviceInfo: {deviceId, channelId, productId},
    }),
  )
  useEffect(() => seen(), [])
  const upgrades = useLoad({
    load: () =>
      withLoading(
        loadUpgrades({id: strategyId, grade: level, serviceTime, allowDeviceNum: channelNum}, params.showGoodsList),
      ),
    onLoaded({offers}) {
      report.ended(true)
      if (!offers.length) leave()
    },
    onFailed() {
      report.ended(false)
      leave()
    },
  }).data
  const first = upgrades && firstOffer(upgrades.offers, params.initSelectLevel)
  return (
    <PerformanceMeasureView screenName="vipStrategyUpgrade" interactive={Boolean(first)}>
      {first && <Sale upgrades={upgrades} first={first} strategyId={strategyId} params={params} />}
    </PerformanceMeasureView>
  )
}

interface SaleProps {
  upgrades: Upgrades
  first: Goods
  strategyId: Id
  params: Params
}

function Sale({upgrades, first, strategyId, params}: SaleProps) {
  const {deviceId = '', channelId, productId, isShare, multiView, initSelectLevel} = params
  const device = {deviceId, channelId, productId}
  const {offers, beganFree, residual} = upgrades
  const inAppStore = protectModuleConfig.appleFlag === 1
  const choice = usePricedOffer({first, strategyId, residual, beganFree, inAppStore})
  const {goods, now} = choice.priced
  const tracking = useStoreTracking()
  const buyInAppStore = useAppStoreUpgrade()
  const readPlan = async () => readPlanDetail(await getStrategyDeviceList({id: strategyId}))
  const plan = useLoad({load: readPlan})

  const recordPress = (payType: string, amount: unknown) =>
    tracking.sendPayClick(
      planPayClick({
        goods,
        payType,
        amount,
        devices: plan.data?.deviceList ?? [],
        device,
        screen,
        more: {v_is_shared_device: isShare},
      }),
    )
  async function continueInAppStore() {
    recordPress(PayType.APPLE_PAY, goods.salePrice)
    try {
      // The order is for the plan's cameras.
      const detail = plan.data ?? (await withLoading(readPlan()))
      await buyInAppStore({goods, plan: detail, device: {...device, multiView}, isDeviceShare: String(isShare)})
    } catch (failure) {
      reportError(failure)
      tellFailed(failure, t('error.operateFail'))
    }
  }

  return (
    <UpgradeChoice
      offers={offers}
      choice={choice}
      initLevel={initSelectLevel}
      beganFree={beganFree}
      inAppStore={inAppStore}
      isShare={isShare}
    >
      {inAppStore ? (
        <BottomBar shadow needLinear={false} style={styles.foot}>
          <ThemedButton elementId="vipStrategyUpgrade_IOSStrategyUpgrade_9377o5" onPress={continueInAppStore}>
            {t('mobile_common_go_on')}
          </ThemedButton>
        </BottomBar>
      ) : (
        <UpgradePayBar
          choice={choice}
          strategyId={strategyId}
          device={device}
          isDeviceShare={String(isShare)}
          onPress={payType => recordPress(payType, now)}
        />
      )}
    </UpgradeChoice>
  )
}

const styles = StyleSheet.create({foot: {paddingTop: 15}})
