import {RefusalCode} from '@app/payment/core/orderRefusal'
import {getErrorCode} from '@app/runtime/errors/errorCode'
import {checkUpgradeForIOS} from '../common/landing/checkUpgradeForIOS'
import type {CurrentOffers, TappedOffer} from '../common/pay/order/isOfferStillValid'
import {usePurchase} from '../common/pay/order/usePurchase'
import {PayType} from '../core/goods/types'
import {useNavigate} from '../core/navigation'
import {pickDeviceRef} from '../core/pickDeviceRef'
import type {StrategyDetail} from '../core/records/types'
import type {DeviceRef, Id} from '../core/types'

interface AppStoreUpgrade {
  tapped: TappedOffer
  /** Plan to upgrade, with its cameras. */
  plan: StrategyDetail
  /** Camera that the user came from, with its number of lenses. */
  device: Partial<DeviceRef> & {multiView?: Id | undefined}
  isDeviceShare: string
}

/**
 * Returns a function that buys an upgrade in the App Store. If the user already subscribes to a plan of that grade, it
 * directs them to that plan instead.
 */
export function useBuyAppStoreUpgrade(currentOffers: CurrentOffers): (upgrade: AppStoreUpgrade) => Promise<void> {
  const purchase = usePurchase(currentOffers)
  const go = useNavigate()
  return async ({tapped, plan, device: {multiView, ...device}, isDeviceShare}) => {
    const {id, operateId} = plan.strategyInfo

    async function onRefused(failure: unknown): Promise<unknown> {
      const isAlreadySubscribed = getErrorCode(failure) === RefusalCode.Subscribed
      if (!isAlreadySubscribed) return failure

      // Look for a subscribed plan that covers the camera, has room for it or can be upgraded for it.
      const upgradeCheck = await checkUpgradeForIOS({
        level: tapped.goods.grade,
        deviceList: [{...device, multiView}],
        extendJumpProps: {cancel_operateId: operateId, isDeviceShare, ...device},
      })
      if (upgradeCheck.needUpgrade) {
        go({route: 'vipStrategyUpgraderForChannel', params: upgradeCheck.upgradeInfo})
        return undefined
      }
      const {strategyId} = upgradeCheck
      if (strategyId === undefined) return failure
      // The explanation leads to the plan that the error names, so name the one that is large enough.
      return {code: RefusalCode.Subscribed, data: {strategyId}}
    }

    await purchase({
      tapped,
      payAppId: PayType.APPLE_PAY,
      plan: id,
      order: {
        deviceList: plan.deviceList.map(camera => pickDeviceRef(camera)),
        // Links the order to the plan that it replaces.
        extendProps: {operateNo: operateId, scene: 'GUIDE_CANCEL'},
      },
      from: 'upgrade',
      returnTo: {...device, isDeviceShare},
      screen: 'vUpgradePlanSelectPlan',
      onRefused,
    })
  }
}
