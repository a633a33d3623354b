import {reportError} from '@app/runtime/errors/reportError'
import {marks} from '@app/runtime/i18n/marks'
import {t} from '@app/runtime/i18n/t'
import {toast} from '@app/ui/toast'
import {cardNumberEncrypt} from '../../core/giftCards'
import {NewCardConsume, NewCardInfoGet} from '../../core/services/cards'
import {tellFailed} from '../../core/tellFailed'
import type {Id} from '../../core/types'
import {isUnanswered, plansOfCamera} from '../afterChange/plansOfCamera'
import {cardRefusalToasts, cardResultToast, cardStatusToast} from './cardToasts'
import {type GiftCardPlan, readGiftCard} from './readGiftCard'

type ReadFields = Omit<NonNullable<Parameters<typeof NewCardInfoGet>[0]>, 'cardNo'>
type Devices = NonNullable<Parameters<typeof NewCardConsume>[0]>['devices']

/** Tells of a refused request by its code. */
async function toldOf<T>(step: 'read' | 'use', request: Promise<T>): Promise<T> {
  try {
    return await request
  } catch (failure) {
    const keys = cardRefusalToasts(failure, step)
    if (keys) toast.info(keys.map(key => t(key)).join(marks().comma))
    else tellFailed(failure, t('common.operateFail'))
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

/** A card that has become a plan, if it is known which. */
export interface UsedCard {
  strategyId?: Id | undefined
}

/** These may hide a card that is used up: by a request whose answer got lost. */
const doubtful = ['noAnswer', 'cardExistAlreadyUsed']

async function consume(devices: Devices, cardNo: string): ReturnType<typeof NewCardConsume> {
  try {
    return await NewCardConsume({devices, cardNo: cardNumberEncrypt(cardNo)}, {quiet: true})
  } catch (failure) {
    if (isUnanswered(failure)) return {result: 'noAnswer'}
    throw failure
  }
}

/** What became of a card that this user has used up; nothing for any other. Its plan is the camera's newest. */
async function usedUnheard([camera]: Devices, cardNo: string): Promise<UsedCard | undefined> {
  const {cardStatus} = await toldOf('use', NewCardInfoGet({cardNo: cardNumberEncrypt(cardNo)}))
  if (cardStatus !== 'cardExistAlreadyUsedByCurrentUser') return undefined
  const plans = (await plansOfCamera(camera ?? {}).catch(reportError)) ?? []
  const ids = plans.flatMap(({id, freeFlag}) => (id === undefined || freeFlag ? [] : id))
  return {strategyId: ids.sort((one, other) => Number(other) - Number(one))[0]}
}

/** Uses the card up. Gives what became of it, or nothing, after telling why; fails as reading does. */
export async function confirmUse(devices: Devices, cardNo: string): Promise<UsedCard | undefined> {
  const {result = '', strategyId} = await toldOf('use', consume(devices, cardNo))
  if (result === 'success') return {strategyId}
  const used = doubtful.includes(result) ? await usedUnheard(devices, cardNo) : undefined
  if (!used) toast.info(t(cardResultToast(result)))
  return used
}
