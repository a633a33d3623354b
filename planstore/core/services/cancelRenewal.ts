import {reportError} from '@app/runtime/errors/reportError'
import {delay} from '@app/runtime/utils/timing'
import {method} from '../request'
import type {Id} from '../types'

interface Renewal {
  /** Order number of the plan. */
  operateId: string
  strategyType: string
  strategyId: Id
}
const unsign = method<Renewal, unknown>('strategy.pay.UnSign')
const fetchUnsignStatus = method<{orderNo: string}, {cancelStatus?: string}>('strategy.pay.GetUnSignStatus')

const POLL_DELAYS_MS = [10, 2000, 2000]

/**
 * Cancels the renewal of a plan. The payment provider takes a moment, so the status is requested up to three times.
 * Rejects with the last status if it isn't "success".
 */
export async function requestCancelRenew(renewal: Renewal): Promise<'success'> {
  await unsign(renewal, {quiet: true})
  let status: string | undefined
  for (const delayMs of POLL_DELAYS_MS) {
    await delay(delayMs)
    // A failed status request says nothing about the renewal, so keep polling.
    const response = await fetchUnsignStatus({orderNo: renewal.operateId}, {quiet: true}).catch(reportError)
    status = response?.cancelStatus
    if (status === 'success') return status
  }
  throw status ?? new Error('Failed to fetch the cancellation status of the renewal')
}
