import {reportError} from '@app/runtime/errors/reportError'
import {toRecord} from '@app/runtime/parse/toRecord'
import {session} from '@app/runtime/session'
import {createStorage} from '@app/runtime/storage/createStorage'
import {toRedactedJson} from './toRedactedJson'
import type {PaymentConfig, PaymentOrderInfo} from './types'

/** The last payment of a user. */
export interface PaymentInfoRecord {
  config: PaymentConfig
  orderInfo: PaymentOrderInfo
}

const PaymentStorage = createStorage('plain')

/** Returns the storage key for data of the signed-in user. Empty if nobody is signed in. */
export const getUserStorageKey = (name: string): string => session.userId && `${session.userId}_${name}`
async function fetchStorageKey() {
  await session.refresh()
  return getUserStorageKey('VasPayment')
}

/** Stores the payment for a result page that opens without an order number. Never rejects. */
export async function savePaymentInfo(payment: PaymentInfoRecord): Promise<void> {
  try {
    const key = await fetchStorageKey()
    if (key) await PaymentStorage.save(key, JSON.parse(toRedactedJson(payment)))
  } catch (failure) {
    reportError(failure)
  }
}

/** Loads the user's last payment. Returns null if there is none, and undefined if it can't be read. */
export async function getPaymentInfo(): Promise<PaymentInfoRecord | null | undefined> {
  try {
    const key = await fetchStorageKey()
    const stored = key ? await PaymentStorage.get<Partial<PaymentInfoRecord>>(key) : null
    const config = toRecord(stored?.config) as PaymentConfig | undefined
    if (!config?.orderId) return null
    return {config, orderInfo: toRecord(stored?.orderInfo) ?? {}}
  } catch (failure) {
    reportError(failure)
  }
}
