import {reportError} from '@app/runtime/errors/reportError'
import {toRecord} from '@app/runtime/parse/toRecord'
import {session} from '@app/runtime/session'
import {createStorage} from '@app/runtime/storage/createStorage'
import {redact} from './toRedactedJson'
import type {PaymentConfig, PaymentOrderInfo} from './types'

/** Payment as it is stored. */
export interface PaymentInfoRecord {
  config: PaymentConfig
  orderInfo: PaymentOrderInfo
}

const PaymentStorage = createStorage('plain')

/** Returns the storage key for data of the signed-in user. Empty if nobody is signed in. */
export function getUserStorageKey(name: string): string {
  const {userId} = session
  return userId ? `${userId}_${name}` : ''
}

async function fetchStorageKey() {
  await session.refresh()
  return getUserStorageKey('VasPayment')
}

/** Parses a stored payment. Returns undefined if there is no order. */
export function parsePayment(stored: Record<string, unknown> | null): PaymentInfoRecord | undefined {
  const config = toRecord(stored?.config) as PaymentConfig | undefined
  if (!config?.orderId) return undefined
  return {config, orderInfo: toRecord(stored?.orderInfo) ?? {}}
}

/** Stores the payment for a result page that opens without an order number. Never rejects. */
export async function savePaymentInfo(payment: PaymentInfoRecord): Promise<void> {
  try {
    const key = await fetchStorageKey()
    if (key) await PaymentStorage.save(key, redact(payment))
  } catch (failure) {
    reportError(failure)
  }
}

/** Loads the user's last payment. Returns null if there is none, and undefined if it can't be read. */
export async function getPaymentInfo(): Promise<PaymentInfoRecord | null | undefined> {
  try {
    const key = await fetchStorageKey()
    const stored = key ? await PaymentStorage.get<Record<string, unknown>>(key) : null
    return parsePayment(stored) ?? null
  } catch (failure) {
    reportError(failure)
  }
}
