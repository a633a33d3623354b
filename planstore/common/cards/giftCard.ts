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

/** Awaits a card request. If it fails, shows the reason by its error code and rethrows the error. */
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

/**
 * Fetches the plan on a card. If the card isn't valid, shows the reason and returns undefined. If the request fails,
 * shows the failure and rethrows it.
 */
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

/** Result of a redeemed card, with the ID of its plan if known. */
export interface UsedCard {
  strategyId?: Id | undefined
}

/**
 * Results that may hide a successful redemption: the card may have been used up by a request whose response got lost.
 */
const doubtful = ['noAnswer', 'cardExistAlreadyUsed']

async function consume(devices: Devices, cardNo: string): ReturnType<typeof NewCardConsume> {
  try {
    return await NewCardConsume({devices, cardNo: cardNumberEncrypt(cardNo)}, {quiet: true})
  } catch (failure) {
    if (isUnanswered(failure)) return {result: 'noAnswer'}
    throw failure
  }
}

/**
 * Returns the result for a card that this user has already redeemed, assuming that the camera's newest paid plan came
 * from it. Returns undefined for any other card.
 */
async function usedUnheard([camera]: Devices, cardNo: string): Promise<UsedCard | undefined> {
  const {cardStatus} = await toldOf('use', NewCardInfoGet({cardNo: cardNumberEncrypt(cardNo)}))
  if (cardStatus !== 'cardExistAlreadyUsedByCurrentUser') return undefined
  const plans = (await plansOfCamera(camera ?? {}).catch(reportError)) ?? []
  const ids = plans.flatMap(({id, freeFlag}) => (id === undefined || freeFlag ? [] : id))
  return {strategyId: ids.sort((one, other) => Number(other) - Number(one))[0]}
}

/**
 * Redeems a card. If the server rejects the card, shows the reason and returns undefined. If the request fails, shows
 * the failure and rethrows it.
 */
export async function confirmUse(devices: Devices, cardNo: string): Promise<UsedCard | undefined> {
  const {result = '', strategyId} = await toldOf('use', consume(devices, cardNo))
  if (result === 'success') return {strategyId}
  const used = doubtful.includes(result) ? await usedUnheard(devices, cardNo) : undefined
  if (!used) toast.info(t(cardResultToast(result)))
  return used
}
