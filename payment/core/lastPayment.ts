import {reportError} from '@app/runtime/errors/reportError'
import {number} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {session} from '@app/runtime/session'
import {createStorage} from '@app/runtime/storage/createStorage'
import {plainJson} from './plainJson'
import type {PaymentConfig, PaymentOrderInfo} from './types'

/** The last payment of a user. */
export interface PaymentInfoRecord {
  config: PaymentConfig
  orderInfo: PaymentOrderInfo
  /** When it was handed to the App Store, until that has said that it is bought. */
  openSince?: number
}

const PaymentStorage = createStorage('plain')

async function keyOfUser(): Promise<string | undefined> {
  await session.refresh()
  return session.userId && `${session.userId}_VasPayment`
}

/** Keeps the payment for a result page that has lost its order. Never fails. */
export async function savePaymentInfo(payment: PaymentInfoRecord): Promise<void> {
  try {
    const key = await keyOfUser()
    if (key) await PaymentStorage.save(key, JSON.parse(plainJson(payment)))
  } catch (failure) {
    reportError(failure)
  }
}

/** Null when there is none, nothing when it can't be told. */
export async function getPaymentInfo(): Promise<PaymentInfoRecord | null | undefined> {
  try {
    const key = await keyOfUser()
    const stored = key ? await PaymentStorage.get<Partial<PaymentInfoRecord>>(key) : null
    const config = recordOf(stored?.config) as PaymentConfig | undefined
    if (!config?.orderId) return null
    const openSince = number(stored?.openSince)
    return {config, orderInfo: recordOf(stored?.orderInfo) ?? {}, ...(openSince && {openSince})}
  } catch (failure) {
    reportError(failure)
  }
}
