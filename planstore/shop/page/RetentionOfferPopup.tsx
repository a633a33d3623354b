import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useState} from 'react'
import {toPriceTag} from '../../common/prices/toPriceTag'
import type {Device} from '../../core/types'
import {CheckoutModal} from '../checkout/CheckoutModal'
import type {EntryInfo} from '../checkout/toOfferPurchase'
import {GoodsRetainPopup} from '../retention/GoodsRetainPopup'
import {RETENTION_SCENE, type useRetentionOffer} from '../retention/useRetentionOffer'
import {toBuyInfo} from './goodsCheckout'

interface RetentionOfferPopupProps {
  retention: ReturnType<typeof useRetentionOffer>
  devices: Device[]
  /** Information about the shop, to which the checkout adds the retention offer. */
  entryInfo: EntryInfo
  /** Called when the user declines the offer. */
  onLeave(): void
}

/** Retention offer with its own checkout, shown to users who leave the shop without buying. */
export function RetentionOfferPopup({retention, devices, entryInfo, onLeave}: RetentionOfferPopupProps) {
  const {colors} = usePluginTheme()
  const [isBuying, setBuying] = useState(false)
  const {offer, isVisible, close} = retention
  if (!offer) return null
  return (
    <>
      <GoodsRetainPopup
        visible={isVisible}
        offer={offer}
        onBuy={() => setBuying(true)}
        onLeave={() => {
          close()
          onLeave()
        }}
      />
      <CheckoutModal
        visible={isBuying && isVisible}
        onClose={() => setBuying(false)}
        buyInfo={toBuyInfo(offer.goods)}
        devices={devices}
        // An expired retention offer isn't refetched, only closed.
        currentOffers={{isBusy: false, getPriceTag: goods => toPriceTag(goods), refetch: close}}
        entryInfo={{
          ...entryInfo,
          scene: [RETENTION_SCENE],
          strategyUids: [...(entryInfo.strategyUids ?? []), offer.uid],
          isForceToAiPayCheckResult: false,
        }}
        style={{themeColor: colors.c203}}
      />
    </>
  )
}
