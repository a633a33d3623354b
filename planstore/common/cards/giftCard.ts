import {reportError} from '@app/runtime/errors/reportError'
import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import {t} from '@app/runtime/i18n/t'
import {toast} from '@app/ui/toast'
import {cardNumberEncrypt} from '../../core/giftCards'
import {NewCardConsume, NewCardInfoGet} from '../../core/services/cards'
import {showFailure} from '../../core/showFailure'
import type {Device, DeviceRef, Id} from '../../core/types'
import {fetchCameraPlans} from '../planChange/fetchCameraPlans'
import {isOutcomeUnknown} from '../planChange/isOutcomeUnknown'
import {getCardErrorToastKeys, getCardResultToastKey, getCardStatusToastKey} from './cardToasts'
import {type GiftCardPlan, parseGiftCard} from './parseGiftCard'

/** Camera that the card is for, if the user has already selected one. */
interface CardQueryFields {
  deviceList?: Partial<Device>[]
  productId?: string
  isMultiCamera?: unknown
}
/** Camera to redeem a card for. */
type CardCamera = Partial<DeviceRef & {devPaasFlag: boolean}>

/** Awaits a card request. If it fails, shows the reason by its error code and rethrows the error. */
async function withErrorToast<T>(step: 'read' | 'redeem', request: Promise<T>): Promise<T> {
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
 * Fetches the plan on a card, whose number serves as its password. If the card isn't valid, shows the reason and returns
 * undefined. If the request fails, shows the failure and rethrows it.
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

/** Result of a request whose response was lost. The server never sends it. */
const NO_RESPONSE = 'noAnswer'

/** Results after which the card may have been redeemed, by this request or by an earlier one without a response. */
const uncertainResults = [NO_RESPONSE, 'cardExistAlreadyUsed']

/**
 * Redeems a card. If the server rejects the card, shows the reason and returns undefined. If the request fails, shows
 * the failure and rethrows it.
 */
export async function confirmUse(cameras: CardCamera[], cardNo: string): Promise<RedeemedCard | undefined> {
  const {result = '', strategyId} = await withErrorToast('redeem', requestRedemption(cameras, cardNo))
  if (result === 'success') return {strategyId}
  if (uncertainResults.includes(result)) {
    // The card's plan covers all of these cameras, so one of them is enough to find it.
    const redeemedCard = await findRedeemedCard(cameras[0], cardNo)
    if (redeemedCard) return redeemedCard
  }
  toast.info(t(getCardResultToastKey(result)))
  return undefined
}

async function requestRedemption(cameras: CardCamera[], cardNo: string): ReturnType<typeof NewCardConsume> {
  try {
    // Quiet, because a request without a response isn't a failure yet. The card may have been redeemed.
    return await NewCardConsume({devices: cameras, cardNo: cardNumberEncrypt(cardNo)}, {quiet: true})
  } catch (failure) {
    if (isOutcomeUnknown(failure)) return {result: NO_RESPONSE}
    throw failure
  }
}

/**
 * Asks the server whether this user has already redeemed the card. If so, the camera's newest paid plan is assumed to
 * come from the card. Returns undefined for any other card.
 */
async function findRedeemedCard(camera: CardCamera | undefined, cardNo: string): Promise<RedeemedCard | undefined> {
  const card = await withErrorToast('redeem', NewCardInfoGet({cardNo: cardNumberEncrypt(cardNo)}))
  if (card.cardStatus !== 'cardExistAlreadyUsedByCurrentUser') return undefined
  const plans = await fetchCameraPlans(camera ?? {}).catch(reportError)
  const paidPlans = (plans ?? []).filter(({id, freeFlag}) => id !== undefined && !freeFlag)
  // The newest plan has the highest ID.
  const [newestPlan] = paidPlans.sort((one, other) => Number(other.id) - Number(one.id))
  return {strategyId: newestPlan?.id}
}
