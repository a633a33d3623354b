import {useScreenParams} from '../../core/useScreenParams'
import {GiftCardCameras} from './GiftCardCameras'
import {PurchaseCameras} from './PurchaseCameras'

/** Screen for selecting the cameras to buy a plan for, or to use a gift card for. */
export function BuySelectDevice() {
  const {type} = useScreenParams<'vipStrategyBuySelectDevice'>()
  return type === 'cardExchange' ? <GiftCardCameras /> : <PurchaseCameras />
}
