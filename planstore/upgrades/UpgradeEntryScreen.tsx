import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {isSameId} from '@app/runtime/parse/isSameId'
import {PerformanceMeasureView} from '@app/runtime/perf/PerformanceMeasureView'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {FooterButton} from '../common/look/FooterButton'
import {buildPayClickEvent} from '../common/pay/buildPayClickEvent'
import type {Goods} from '../core/goods/types'
import {useNavigate} from '../core/navigation'
import type {StrategyInfo} from '../core/records/types'
import {fetchDeviceStatus} from '../core/services/device'
import {fetchPlanDetail} from '../core/services/plans'
import {protectModuleConfig} from '../core/settings/config'
import {useLoadReport} from '../core/track/useLoadReport'
import {usePlanTracking} from '../core/track/usePlanTracking'
import type {DeviceRef, Id} from '../core/types'
import {useScreenParams} from '../core/useScreenParams'
import {fetchUpgrades, type Upgrades} from './fetchUpgrades'
import {UpgradeContent} from './UpgradeContent'
import {UpgradePayBar} from './UpgradePayBar'
import {getInitialOffer} from './upgradeGoods'
import {usePricedOffer} from './usePricedOffer'
import {useUpgradeOffers} from './useUpgradeOffers'

const screen = 'vUpgradePlanSelectPlan'

interface FoundUpgrades extends Upgrades {
  plan: StrategyInfo
  isShared?: boolean
}

/** Fetches the plan to upgrade, either by its ID or by a camera that it covers. */
async function fetchPlanToUpgrade(strategyId: Id | undefined, device: Partial<DeviceRef>, enterFrom = '') {
  if (strategyId) {
    const {strategyInfo} = await fetchPlanDetail(strategyId)
    return {plan: strategyInfo}
  }
  if (!device.deviceId) throw new Error('UpgradeEnter err')
  const status = await fetchDeviceStatus(device, enterFrom)
  const isShared = !isSameId(status.deviceInfo.deviceOwnerId, protectModuleConfig.userId)
  return {plan: status.strategyList[0], isShared}
}

/** Upgrade screen that needs only a plan ID or a camera, and fetches the rest itself. */
export function UpgradeEntryScreen() {
  const {strategyId, deviceId, channelId, productId, enter_from} = useScreenParams<'vipStrategyUpgradeEnter'>()
  const device = {deviceId, channelId, productId}
  const go = useNavigate()
  const report = useLoadReport({screen, camera: device, loadEventName: `${screen}AsFirst`})
  useOnMount(() => report.viewed())

  const {data, ...sale} = useUpgradeOffers<FoundUpgrades>({
    async load() {
      const {plan, ...found} = await fetchPlanToUpgrade(strategyId, device, enter_from)
      if (!plan) {
        report.loadEnded(false)
        reportError(new Error('no using strategy'))
      }
      const upgrades = plan && (await fetchUpgrades({...plan, id: plan.id ?? ''}))
      return upgrades && {...upgrades, ...found, plan}
    },
    report,
    leave: () =>
      go(
        deviceId
          ? {route: 'vipStrategyServiceDetail', params: device, how: 'replace'}
          : {route: 'vipStrategyMyServiceDetail', how: 'replace'},
      ),
  })
  const initialOffer = data && getInitialOffer(data.offers)
  return (
    <PerformanceMeasureView screenName="vipStrategyUpgradeEnter" interactive={Boolean(initialOffer)}>
      {initialOffer && <UpgradeView {...sale} upgrades={data} initialOffer={initialOffer} device={device} />}
    </PerformanceMeasureView>
  )
}

interface UpgradeViewProps extends Omit<ReturnType<typeof useUpgradeOffers<FoundUpgrades>>, 'data'> {
  upgrades: FoundUpgrades
  initialOffer: Goods
  device: Partial<DeviceRef>
}

function UpgradeView({upgrades, initialOffer, device, isBusy, hasFailed, retry, updateUpgrades}: UpgradeViewProps) {
  const {offers, startedAsTrial, plan, isShared} = upgrades
  const strategyId = plan.id ?? ''
  const inAppStore = protectModuleConfig.appleFlag === 1
  const choice = usePricedOffer({upgrades, initialOffer, strategyId, inAppStore, isBusy, retry, updateUpgrades})
  const {goods, now} = choice.priced
  const tracking = usePlanTracking()

  async function recordPress(payType: string) {
    try {
      const {deviceList: devices} = await fetchPlanDetail(strategyId)
      tracking.sendPayClick(buildPayClickEvent({goods, payType, amount: now, devices, device, screen}))
    } catch (failure) {
      reportError(failure)
    }
  }
  return (
    <UpgradeContent
      offers={offers}
      choice={choice}
      startedAsTrial={startedAsTrial}
      inAppStore={inAppStore}
      isShare={isShared}
      isEntry
    >
      {hasFailed ? (
        <FooterButton label={t('services:common_retry')} onPress={retry} />
      ) : (
        <UpgradePayBar
          {...choice}
          strategyId={strategyId}
          cameras={device.deviceId ? {device} : {}}
          returnTo={device}
          screen={screen}
          onPress={recordPress}
        />
      )}
    </UpgradeContent>
  )
}
