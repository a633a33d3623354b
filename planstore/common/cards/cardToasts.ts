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

/** Translation keys for refused requests, by error code. */
const errorToastKeys: Record<string, readonly string[]> = {
  13579: ['gift_card_insufficient_channels'],
  13578: ['gift_card_special_plan'],
  13501: ['gift_card_special_plan'],
}
const redemptionErrorToastKeys: typeof errorToastKeys = {
  ...errorToastKeys,
  13564: ['error.operateFail', 'service.support.devices'],
}

/**
 * Returns the translation keys to show together in one toast, or undefined for codes without a message of their own.
 */
export function getCardErrorToastKeys(failure: unknown, step: 'read' | 'use'): readonly string[] | undefined {
  const code = (failure as {code?: unknown} | null | undefined)?.code
  const toastKeys = step === 'use' ? redemptionErrorToastKeys : errorToastKeys
  return toastKeys[String(code)]
}
