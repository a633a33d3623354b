import {reportError} from '@app/runtime/errors/reportError'
import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import {t} from '@app/runtime/i18n/t'
import {toast} from '@app/ui/toast'
import {cardNumberEncrypt} from '../../core/giftCards'
import {NewCardConsume, NewCardInfoGet} from '../../core/services/cards'
import {showFailure} from '../../core/showFailure'
import type {Id} from '../../core/types'
import {fetchCameraPlans} from '../planChange/fetchCameraPlans'
import {isOutcomeUnknown} from '../planChange/isOutcomeUnknown'
import {getCardErrorToastKeys, getCardResultToastKey, getCardStatusToastKey} from './cardToasts'
import {type GiftCardPlan, parseGiftCard} from './parseGiftCard'

type CardQueryFields = Omit<NonNullable<Parameters<typeof NewCardInfoGet>[0]>, 'cardNo'>
type Devices = NonNullable<Parameters<typeof NewCardConsume>[0]>['devices']

/** Awaits a card request. If it fails, shows the reason by its error code and rethrows the error. */
async function withErrorToast<T>(step: 'read' | 'use', request: Promise<T>): Promise<T> {
  try {
    return await request
  } catch (failure) {
    const keys = getCardErrorToastKeys(failure, step)
    if (keys) toast.info(keys.map(key => t(key)).join(getPunctuation().comma))
    else showFailure(failure, t('common.operateFail'))
    throw failure
  }
}

/**
 * Fetches the plan on a card. If the card isn't valid, shows the reason and returns undefined. If the request fails,
 * shows the failure and rethrows it.
 */
export async function verifyPwd(cardNo: string, fields: CardQueryFields = {}): Promise<GiftCardPlan | undefined> {
  if (!cardNo) {
    toast.info(t('cloudStorageDetail.giftCard.noInput'))
    return undefined
  }
  const card = await withErrorToast('read', NewCardInfoGet({cardNo: cardNumberEncrypt(cardNo), ...fields}))
  if (card.cardStatus === 'cardExistCanUse') return parseGiftCard(card)
  toast.info(t(getCardStatusToastKey(card.cardStatus)))
  return undefined
}

/** Result of a redeemed card, with the ID of its plan if known. */
export interface RedeemedCard {
  strategyId?: Id | undefined
}

/** Results after which the card may still have been redeemed, by a request whose response was lost. */
const uncertainResults = ['noAnswer', 'cardExistAlreadyUsed']

async function redeemCard(devices: Devices, cardNo: string): ReturnType<typeof NewCardConsume> {
  try {
    return await NewCardConsume({devices, cardNo: cardNumberEncrypt(cardNo)}, {quiet: true})
  } catch (failure) {
    if (isOutcomeUnknown(failure)) return {result: 'noAnswer'}
    throw failure
  }
}

/**
 * Returns the result for a card that this user has already redeemed, assuming that the camera's newest paid plan came
 * from it. Returns undefined for any other card.
 */
async function fetchUnconfirmedRedemption([camera]: Devices, cardNo: string): Promise<RedeemedCard | undefined> {
  const {cardStatus} = await withErrorToast('use', NewCardInfoGet({cardNo: cardNumberEncrypt(cardNo)}))
  if (cardStatus !== 'cardExistAlreadyUsedByCurrentUser') return undefined
  const plans = (await fetchCameraPlans(camera ?? {}).catch(reportError)) ?? []
  const ids = plans.flatMap(({id, freeFlag}) => (id === undefined || freeFlag ? [] : id))
  return {strategyId: ids.sort((one, other) => Number(other) - Number(one))[0]}
}

/**
 * Redeems a card. If the server rejects the card, shows the reason and returns undefined. If the request fails, shows
 * the failure and rethrows it.
 */
export async function confirmUse(devices: Devices, cardNo: string): Promise<RedeemedCard | undefined> {
  const {result = '', strategyId} = await withErrorToast('use', redeemCard(devices, cardNo))
  if (result === 'success') return {strategyId}
  const used = uncertainResults.includes(result) ? await fetchUnconfirmedRedemption(devices, cardNo) : undefined
  if (!used) toast.info(t(getCardResultToastKey(result)))
  return used
}
