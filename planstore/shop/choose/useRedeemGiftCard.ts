import {reportError} from '@app/runtime/errors/reportError'
import {useContainerLock} from '../../common/buying/useContainerLock'
import {getRedeemedCardTarget} from '../../common/cards/getRedeemedCardTarget'
import {confirmUse} from '../../common/cards/giftCard'
import type {GiftCardPlan} from '../../common/cards/parseGiftCard'
import {handlePlanChange} from '../../common/planChange/handlePlanChange'
import {useContainer} from '../../core/containers'
import {withLoading} from '../../core/loading'
import {useNavigate} from '../../core/navigation'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import {parseBenefits} from '../../core/records/parseBenefits'
import type {Device} from '../../core/types'

const toRequestDevice = ({deviceId, channelId, productId, devPaasFlag}: Device) => ({
  deviceId,
  channelId,
  productId,
  devPaasFlag,
})

/**
 * Returns a function that redeems a gift card for the selected cameras and then leaves the selection screen, unless the
 * card is refused.
 */
export function useRedeemGiftCard(cardNo: string, card: Partial<GiftCardPlan>): (cameras: readonly Device[]) => void {
  const go = useNavigate()
  const runLocked = useContainerLock()
  const {enter_from: enterFrom} = useContainer().launch

  async function redeem(cameras: readonly Device[]) {
    const devices = cameras.map(toRequestDevice)
    const redeemedCard = await withLoading(confirmUse(devices, cardNo))
    if (!redeemedCard) return
    const rights = parseBenefits(card.attrList).map(({rightsType}) => rightsType)
    handlePlanChange({devices, aiCameras: devices, rights, enterFrom, updatesAlertLanguage: true})
    const onlyDevice = devices.length === 1 ? devices[0] : undefined
    const resultParams = {
      customInfo: {cardFrom: 'cardFromUser', cardType: card.cardType},
      deviceInfo: {...pickDeviceRef(onlyDevice ?? {}), isShare: cameras.some(({isShare}) => isShare)},
    }
    go(getRedeemedCardTarget(redeemedCard, resultParams))
  }
  // The request has already shown its error to the user.
  return cameras => void runLocked(() => redeem(cameras).catch(reportError))
}
