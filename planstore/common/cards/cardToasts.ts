import {getErrorCode} from '@app/runtime/errors/errorCode'

/** Translation key for reasons that the app doesn't know. */
const UNKNOWN_REASON = 'service.abormal.networkStatus'

const statusToastKeys: Record<string, string> = {
  cardExistAlreadyUsed: 'cloudStorageDetail.giftCard.toast.used',
  cardExistAlreadyUsedByCurrentUser: 'gift_card_used_by_self',
  cardExistAlreadyUsedByOtherUser: 'gift_card_used_by_others',
  cardNotExist: 'cloudStorageDetail.giftCard.toast.notExist',
  userAndCardNotMatch: 'cloudStorageDetail.giftCard.toast.notMatch',
  cardExpired: 'cloudStorageDetail.giftCard.toast.expired',
}

/** Returns the translation key that explains why a card can't be read, by the server's status. */
export const getCardStatusToastKey = (status: unknown): string => statusToastKeys[String(status)] ?? UNKNOWN_REASON

const resultToastKeys: Record<string, string> = {
  cardNotExist: 'cloudStorageDetail.giftCard.toast.notExist',
  cardExistAlreadyUsed: 'cloudStorageDetail.giftCard.toast.used',
  deviceExistAutoRenewal: 'cloudStorageDetail.giftCard.toast.renewalOn',
  deviceAlreadyUsedFreeCard: 'cloudStorageDetail.giftCard.toast.freeCard',
  userNotSubscribe: 'cloudStorageDetail.giftCard.toast.userNotSubscribe',
  theRegionCannotUse: 'service_available_region_toast',
}

/** Returns the translation key that explains why a card can't be redeemed, by the server's result. */
export const getCardResultToastKey = (result: unknown): string => resultToastKeys[String(result)] ?? UNKNOWN_REASON

// Error codes of the server for cards that it refuses.
const TOO_FEW_LENSES = 13579
const SPECIAL_PLAN_CODES: readonly unknown[] = [13578, 13501]
const UNSUPPORTED_CAMERA = 13564

/**
 * Returns the translation keys to show together in one toast, or undefined for errors without a message of their own.
 */
export function getCardErrorToastKeys(failure: unknown, step: 'read' | 'redeem'): readonly string[] | undefined {
  const code = getErrorCode(failure)
  if (code === TOO_FEW_LENSES) return ['gift_card_insufficient_channels']
  if (SPECIAL_PLAN_CODES.includes(code)) return ['gift_card_special_plan']
  if (code === UNSUPPORTED_CAMERA && step === 'redeem') return ['error.operateFail', 'service.support.devices']
  return undefined
}
