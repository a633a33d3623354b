import {reportError} from '@app/runtime/errors/reportError'
import {PerformanceMeasureView} from '@app/runtime/perf/PerformanceMeasureView'
import {sameId} from '@app/runtime/sameId'
import {useLoad} from '@app/runtime/screen/useLoad'
import {type RouteProp, useRoute} from '@react-navigation/native'
import {useEffect, useEffectEvent} from 'react'
import {planPayClick} from '../../common/pay/planPayClick'
import {protectModuleConfig} from '../../core/config'
import {useGo} from '../../core/go'
import type {Goods} from '../../core/goods/types'
import {withLoading} from '../../core/loading'
import {readDeviceStatus} from '../../core/records/readDeviceStatus'
import {readPlanDetail} from '../../core/records/readPlanDetail'
import type {StrategyInfo} from '../../core/records/types'
import type {Routes} from '../../core/routes'
import {fetchDevicesStrategy} from '../../core/services/device'
import {getStrategyDeviceList} from '../../core/services/plans'
import {useLoadReport} from '../../core/track/useLoadReport'
import {useStoreTracking} from '../../core/track/useStoreTracking'
import type {DeviceRef, Id} from '../../core/types'
import {loadUpgrades, type Upgrades} from './loadUpgrades'
import {UpgradeChoice} from './UpgradeChoice'
import {UpgradePayBar} from './UpgradePayBar'
import {firstOffer} from './upgradeGoods'
import {usePricedOffer} from './usePricedOffer'

const screen = 'vUpgradePlanSelectPlan'

/** The plan that is meant: by its id, or as the one that covers a camera. */
async function findPlan(strategyId: Id | undefined, device: Partial<DeviceRef>, enterFrom = '') {
  if (strategyId) return {plan: readPlanDetail(await getStrategyDeviceList({id: strategyId})).strategyInfo}
  if (!device.deviceId) throw new Error('UpgradeEnter err')
  const status = readDeviceStatus(await fetchDevicesStrategy({...device, enterFrom, humanActivity: '0'}))
  const [plan] = status.strategyList
  if (!plan) throw new Error('no using strategy')
  return {plan, isShared: !sameId(status.deviceInfo.deviceOwnerId, protectModuleConfig.userId)}
}

/** The upgrade page for whoever knows only a plan's id or a camera. */
export function UpgradeEnterScreen() {
  const {strategyId, deviceId, channelId, productId, enter_from} =
    useRoute<RouteProp<Routes, 'vipStrategyUpgradeEnter'>>().params ?? {}
  const device = {deviceId, channelId, productId}
  const go = useGo()
  const report = useLoadReport({screen})
  const seen = useEffectEvent(() => report.seen({device_code: deviceId, v_product_id: productId, deviceInfo: device}))
  useEffect(() => seen(), [])

  const leave = () =>
    go(
      deviceId
        ? {route: 'vipStrategyServiceDetail', params: device, how: 'replace'}
        : {route: 'vipStrategyMyServiceDetail', how: 'replace'},
    )
  async function load() {
    const {plan, isShared} = await findPlan(strategyId, device, enter_from)
    return {plan, isShared, upgrades: await loadUpgrades({...plan, id: plan.id ?? ''})}
  }
  const found = useLoad({
    load: () => withLoading(load()),
    onLoaded({upgrades}) {
      report.ended(true)
      if (!upgrades.offers.length) leave()
    },
    onFailed() {
      report.ended(false)
      leave()
    },
  }).data
  const first = found && firstOffer(found.upgrades.offers)
  return (
    <PerformanceMeasureView screenName="vipStrategyUpgradeEnter" interactive={Boolean(first)}>
      {first && <Sale {...found} first={first} device={device} />}
    </PerformanceMeasureView>
  )
}

interface SaleProps {
  plan: StrategyInfo
  upgrades: Upgrades
  first: Goods
  device: Partial<DeviceRef>
  isShared?: boolean
}

function Sale({plan, upgrades, first, device, isShared}: SaleProps) {
  const {offers, beganFree, residual} = upgrades
  const strategyId = plan.id ?? ''
  const choice = usePricedOffer({first, strategyId, residual, beganFree, inAppStore: false})
  const {goods, now} = choice.priced
  const tracking = useStoreTracking()

  async function recordPress(payType: string) {
    try {
      const {deviceList: devices} = readPlanDetail(await getStrategyDeviceList({id: strategyId}))
      tracking.sendPayClick(planPayClick({goods, payType, amount: now, devices, device, screen}))
    } catch (failure) {
      reportError(failure)
    }
  }
  return (
    <UpgradeChoice offers={offers} choice={choice} beganFree={beganFree} inAppStore={false} isShare={isShared} isEntry>
      <UpgradePayBar choice={choice} strategyId={strategyId} device={device} isEntry onPress={recordPress} />
    </UpgradeChoice>
  )
}
