import {reportError} from '@app/runtime/errors/reportError'
import {planChanged} from '../../common/afterChange/planChanged'
import {useOneAtATime} from '../../common/buying/useOneAtATime'
import {afterCard} from '../../common/cards/afterCard'
import {confirmUse} from '../../common/cards/giftCard'
import type {GiftCardPlan} from '../../common/cards/readGiftCard'
import {useContainer} from '../../core/containers'
import {useGo} from '../../core/go'
import {withLoading} from '../../core/loading'
import {readBenefits} from '../../core/records/readBenefits'
import type {Device} from '../../core/types'

const sent = ({deviceId, channelId, productId, devPaasFlag}: Device) => ({deviceId, channelId, productId, devPaasFlag})

/**
 * Returns a function that redeems a gift card for the selected cameras, and then replaces the selection screen with the
 * result. If the card is refused, nothing changes.
 */
export function useSpendCard(cardNo: string, card: Partial<GiftCardPlan>): (chosen: readonly Device[]) => void {
  const go = useGo()
  const once = useOneAtATime()
  const {enter_from: enterFrom} = useContainer().launch

  async function spend(chosen: readonly Device[]) {
    const cameras = chosen.map(sent)
    const used = await withLoading(confirmUse(cameras, cardNo))
    if (!used) return
    const rights = readBenefits(card.attrList).map(({rightsType}) => rightsType)
    planChanged({devices: cameras, abilities: cameras, rights, enterFrom, language: true})
    const {deviceId, channelId, productId} = (cameras.length === 1 && cameras[0]) || {}
    const shown = {
      customInfo: {cardFrom: 'cardFromUser', cardType: card.cardType},
      deviceInfo: {deviceId, channelId, productId, isShare: chosen.some(({isShare}) => isShare)},
    }
    go(afterCard(used, shown))
  }
  // The request has already shown its error to the user.
  return chosen => void once(() => spend(chosen).catch(reportError))
}
