import {BuyEnterCarryRenewTips} from '../../common/pay/bar/BuyEnterCarryRenewTips'
import {usePurchase} from '../../common/pay/order/usePurchase'
import {WithTheme} from '../../common/plans/WithTheme'
import type {Amount, DeviceRef, Id} from '../../core/types'
import type {usePricedOffer} from './usePricedOffer'

interface UpgradePayBarProps {
  choice: ReturnType<typeof usePricedOffer>
  strategyId: Id
  /** The camera that the user came from, if any. */
  device: Partial<DeviceRef>
  /** Goes along to the page after the payment. */
  isDeviceShare?: string
  isEntry?: boolean
  onPress(payAppId: string): void
}

const screen = 'vUpgradePlanSelectPlan'
const amount = (price: unknown): Amount | undefined => {
  const number = Number(price)
  return price === undefined || Number.isNaN(number) ? undefined : number
}

/** Sells the chosen upgrade: the rest of the old plan is a part of the payment. */
export function UpgradePayBar({choice, strategyId, device, isDeviceShare, isEntry, onPress}: UpgradePayBarProps) {
  const purchase = usePurchase()
  const {isPricing, priced} = choice
  const {goods, now, struck} = priced
  return (
    <BuyEnterCarryRenewTips
      errorTrackInfo={{v_screen_name: screen}}
      goods={goods}
      price={{
        finalPrice: amount(now) ?? 0,
        liningPrice: amount(struck),
        secondPrice: amount(goods.salePrice) ?? 0,
        curSymbol: isEntry ? goods.curSymbol : goods.currency,
      }}
      serviceTime={goods.serviceTime}
      color={WithTheme(goods.grade).goodsSelect}
      onPress={onPress}
      // What is highlighted has no price yet.
      beforePay={() => !isPricing}
      confirmPay={(payAppId, extendProps, tapped) =>
        void purchase({
          ...tapped,
          payAppId,
          goods,
          order: {
            ...(device.deviceId && {device}),
            otherInfo: {upgradeInfo: {deductStrategyId: strategyId, zeroOrderFlag: Number(now) === 0}},
            extendProps,
          },
          from: 'upgrade',
          returnTo: {...device, ...(isDeviceShare && {isDeviceShare})},
          screen,
        })
      }
    />
  )
}
