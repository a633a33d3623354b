import {reportError} from '@app/runtime/errors/reportError'
import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {toRecords} from '@app/runtime/parse/toRecords'
import {session} from '@app/runtime/session'
import {createStorage} from '@app/runtime/storage/createStorage'
import {getUserStorageKey, type PaymentInfoRecord, parsePayment} from './lastPayment'
import {redact} from './toRedactedJson'
import type {PaymentConfig, PaymentOrderInfo, PaypalApproval} from './types'

const stages = ['open', 'refused', 'approved', 'told', 'seen', 'givenUp'] as const
/**
 * Last known stage of a payment:
 * - `open`: handed over to the provider
 * - `refused`: refused by the App Store, which charged nothing
 * - `approved`: approved in PayPal, and a result page has opened to confirm this, but the server hasn't answered yet
 * - `told`: a result page has opened, which tells the user the outcome
 * - `seen`: the user has seen there that it is paid, but not yet that the plan is delivered
 * - `givenUp`: the order was canceled
 */
export type PaymentStage = (typeof stages)[number]

/** Payment of a plan that the user hasn't seen delivered yet. */
export interface PendingPayment extends PaymentInfoRecord {
  /** Time at which the payment was handed over to the provider. */
  since: number
  stage: PaymentStage
  approval?: PaypalApproval | undefined
  /** Transaction ID of an App Store purchase. The server may not know about this transaction yet. */
  originalTransactionId?: string | undefined
}

/** Maximum age of a stored payment. By then, the server has long reported the outcome. */
const ONE_DAY = 24 * 60 * 60_000
const storage = createStorage('plain')

/**
 * Returns the storage key of the signed-in user. If the host doesn't respond, uses the last known user, so that a paid
 * plan isn't sold again.
 */
async function fetchStorageKey() {
  await session.refresh().catch(reportError)
  return getUserStorageKey('VasKeptPayments')
}

function parsePendingPayments(stored: unknown): PendingPayment[] {
  return toRecords<Record<string, unknown>>(stored)
    .map(parsePendingPayment)
    .filter(payment => payment !== undefined)
}

function parsePendingPayment(stored: Record<string, unknown>): PendingPayment | undefined {
  const payment = parsePayment(stored)
  const since = parseNumber(stored.since) ?? 0
  const isOutdated = Math.abs(Date.now() - since) > ONE_DAY
  if (!payment || isOutdated) return undefined
  const stage = stages.find(known => known === stored.stage) ?? 'open'
  const originalTransactionId = parseString(stored.originalTransactionId)
  return {...payment, since, stage, approval: parseApproval(stored.approval), originalTransactionId}
}

function parseApproval(stored: unknown): PaypalApproval | undefined {
  const {payerId, token, custom} = toRecord(stored) ?? {}
  const approval = {payerId: parseString(payerId), token: parseString(token), custom: parseString(custom)}
  return approval.token ? approval : undefined
}

/**
 * Updates the stored list atomically, since several pages write to it. Never rejects: if storing fails, only the server
 * knows of the payment.
 */
async function updateStoredList(applyChange: (payments: PendingPayment[]) => PendingPayment[]): Promise<void> {
  try {
    const key = await fetchStorageKey()
    if (!key) return
    await storage.update(key, stored => redact(applyChange(parsePendingPayments(stored))))
  } catch (failure) {
    reportError(failure)
  }
}

const removeOrder = (payments: PendingPayment[], orderNo: string) =>
  payments.filter(({config}) => config.orderId !== orderNo)

/** Loads the user's pending payments of the last day, oldest first. Never rejects. */
export async function loadPendingPayments(): Promise<PendingPayment[]> {
  try {
    const key = await fetchStorageKey()
    return key ? parsePendingPayments(await storage.get(key)) : []
  } catch (failure) {
    reportError(failure)
    return []
  }
}

/** Stores a payment before it goes to the provider, who may charge the user from then on. */
export const savePendingPayment = (config: PaymentConfig, orderInfo: PaymentOrderInfo): Promise<void> =>
  updateStoredList(payments => [
    ...removeOrder(payments, config.orderId),
    {config, orderInfo, since: Date.now(), stage: 'open'},
  ])

/** Updates a stored payment and returns its previous state. Nothing changes if the callback returns undefined. */
export async function updatePendingPayment(
  orderNo: string,
  getChange: (payment: PendingPayment) => Partial<PendingPayment> | undefined,
): Promise<PendingPayment | undefined> {
  let previous: PendingPayment | undefined
  await updateStoredList(payments => {
    previous = payments.find(({config}) => config.orderId === orderNo)
    return payments.map(payment => (payment === previous ? {...payment, ...getChange(payment)} : payment))
  })
  return previous
}

/** Removes a payment once the user has seen that its plan is delivered, so that it no longer affects later purchases. */
export const removePendingPayment = (orderNo: string): Promise<void> =>
  updateStoredList(payments => removeOrder(payments, orderNo))
