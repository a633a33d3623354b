import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {isSameId} from '@app/runtime/parse/isSameId'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {FooterButton} from '../common/look/FooterButton'
import {buildPayClickEvent} from '../common/pay/buildPayClickEvent'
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
import {getPricedOffers} from './upgradeGoods'
import {usePricedOffer} from './usePricedOffer'
import {useUpgradeOffers} from './useUpgradeOffers'

const SCREEN = 'vUpgradePlanSelectPlan'

interface LoadedUpgrades extends Upgrades {
  /** Whether the camera belongs to another user. Undefined if the screen was opened with a plan ID. */
  isShared?: boolean | undefined
}

/** Upgrade screen that needs only a plan ID or a camera, and fetches the rest itself. */
export function UpgradeEntryScreen() {
  const {strategyId, deviceId, channelId, productId, enter_from} = useScreenParams<'vipStrategyUpgradeEnter'>()
  const device = {deviceId, channelId, productId}
  const go = useNavigate()
  const tracking = usePlanTracking()
  const report = useLoadReport({screen: SCREEN, camera: device, loadEventName: `${SCREEN}AsFirst`})
  useOnMount(() => report.viewed())

  const {data, hasFailed, currentOffers, updateUpgrades} = useUpgradeOffers<LoadedUpgrades>({
    async load() {
      const {plan, isShared} = await fetchPlanToUpgrade(strategyId, device, enter_from)
      if (!plan) {
        // Only the first report counts, so `useUpgradeOffers` doesn't report a success after this.
        report.loadEnded(false)
        reportError(new Error('no using strategy'))
        return undefined
      }
      const upgrades = await fetchUpgrades({...plan, id: plan.id ?? ''})
      return upgrades && {...upgrades, isShared}
    },
    getPricedOffers,
    report,
    leave() {
      if (deviceId) go({route: 'vipStrategyServiceDetail', params: device, how: 'replace'})
      else go({route: 'vipStrategyMyServiceDetail', how: 'replace'})
    },
  })
  const choice = usePricedOffer({upgrades: data, updateUpgrades})
  if (!data || !choice) return null

  const {planId, isShared} = data
  const {priced, isPricing} = choice

  async function trackPress(payType: string) {
    const {goods, now} = priced
    try {
      const {deviceList} = await fetchPlanDetail(planId)
      const click = buildPayClickEvent({goods, payType, amount: now, devices: deviceList, device, screen: SCREEN})
      tracking.sendPayClick(click)
    } catch (failure) {
      reportError(failure)
    }
  }
  return (
    <UpgradeContent upgrades={data} choice={choice} isShare={isShared} isEntry>
      {hasFailed ? (
        <FooterButton label={t('services:common_retry')} onPress={currentOffers.refetch} />
      ) : (
        <UpgradePayBar
          priced={priced}
          currentOffers={currentOffers}
          isPricing={isPricing}
          strategyId={planId}
          device={deviceId ? device : undefined}
          returnTo={device}
          screen={SCREEN}
          onPress={trackPress}
        />
      )}
    </UpgradeContent>
  )
}

/** Fetches the plan to upgrade, either by its ID or by a camera that it covers. */
async function fetchPlanToUpgrade(
  strategyId: Id | undefined,
  device: Partial<DeviceRef>,
  enterFrom = '',
): Promise<{plan: StrategyInfo | undefined; isShared?: boolean}> {
  if (strategyId) {
    const {strategyInfo} = await fetchPlanDetail(strategyId)
    return {plan: strategyInfo}
  }
  if (!device.deviceId) throw new Error('UpgradeEnter err')
  const {deviceInfo, strategyList} = await fetchDeviceStatus(device, enterFrom)
  const isShared = !isSameId(deviceInfo.deviceOwnerId, protectModuleConfig.userId)
  return {plan: strategyList[0], isShared}
}
