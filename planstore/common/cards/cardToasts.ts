const UNKNOWN = 'service.abormal.networkStatus'

const used = 'cloudStorageDetail.giftCard.toast.used'
const notExist = 'cloudStorageDetail.giftCard.toast.notExist'

/** Translation keys that explain why a card can't be read, by the server's status. */
const statuses: Record<string, string> = {
  cardExistAlreadyUsed: used,
  cardExistAlreadyUsedByCurrentUser: 'gift_card_used_by_self',
  cardExistAlreadyUsedByOtherUser: 'gift_card_used_by_others',
  cardNotExist: notExist,
  userAndCardNotMatch: 'cloudStorageDetail.giftCard.toast.notMatch',
  cardExpired: 'cloudStorageDetail.giftCard.toast.expired',
}

/** Translation keys that explain why a card can't be redeemed, by the server's result. */
const results: Record<string, string> = {
  cardNotExist: notExist,
  cardExistAlreadyUsed: used,
  deviceExistAutoRenewal: 'cloudStorageDetail.giftCard.toast.renewalOn',
  deviceAlreadyUsedFreeCard: 'cloudStorageDetail.giftCard.toast.freeCard',
  userNotSubscribe: 'cloudStorageDetail.giftCard.toast.userNotSubscribe',
  theRegionCannotUse: 'service_available_region_toast',
}

/** Translation keys for refused requests, by error code. */
const codes: Record<string, readonly string[]> = {
  13579: ['gift_card_insufficient_channels'],
  13578: ['gift_card_special_plan'],
  13501: ['gift_card_special_plan'],
}
const redemptionCodes: typeof codes = {...codes, 13564: ['error.operateFail', 'service.support.devices']}

export const getCardStatusToastKey = (status: unknown): string => statuses[String(status)] ?? UNKNOWN
export const getCardResultToastKey = (result: unknown): string => results[String(result)] ?? UNKNOWN
/**
 * Returns the translation keys to show together in one toast, or undefined for codes without a message of their own.
 */
export const getCardErrorToastKeys = (failure: unknown, step: 'read' | 'use'): readonly string[] | undefined =>
  (step === 'use' ? redemptionCodes : codes)[String(Object(failure).code)]
