import {t} from '@app/runtime/i18n/t'
import {toast} from '@app/ui/toast'
import {cardNumberEncrypt} from '../../core/giftCards'
import {NewCardConsume, NewCardInfoGet} from '../../core/services/cards'
import type {Id} from '../../core/types'
import {cardRefusalToasts, cardResultToast, cardStatusToast} from './cardToasts'
import {type GiftCardPlan, readGiftCard} from './readGiftCard'

type ReadFields = Omit<NonNullable<Parameters<typeof NewCardInfoGet>[0]>, 'cardNo'>
type Devices = NonNullable<Parameters<typeof NewCardConsume>[0]>['devices']

/** Tells of a refused request by its code; the request layer tells of all others. */
async function toldOf<T>(step: 'read' | 'use', request: Promise<T>): Promise<T> {
  try {
    return await request
  } catch (failure) {
    const keys = cardRefusalToasts(failure, step)
    if (keys) toast.info(keys.map(key => t(key)).join(', '))
    throw failure
  }
}

/** The plan on a card, or nothing, after telling why. A failed request is passed on; the user has been told. */
export async function verifyPwd(cardNo: string, fields: ReadFields = {}): Promise<GiftCardPlan | undefined> {
  if (!cardNo) {
    toast.info(t('cloudStorageDetail.giftCard.noInput'))
    return undefined
  }
  const card = await toldOf('read', NewCardInfoGet({cardNo: cardNumberEncrypt(cardNo), ...fields}))
  if (card.cardStatus === 'cardExistCanUse') return readGiftCard(card)
  toast.info(t(cardStatusToast(card.cardStatus)))
  return undefined
}

/** Uses the card up. Gives the new plan's id, or nothing, after telling why; fails as reading does. */
export async function confirmUse(devices: Devices, cardNo: string): Promise<Id | undefined> {
  const {result, strategyId} = await toldOf('use', NewCardConsume({devices, cardNo: cardNumberEncrypt(cardNo)}))
  if (result === 'success') return strategyId
  toast.info(t(cardResultToast(result)))
  return undefined
}
