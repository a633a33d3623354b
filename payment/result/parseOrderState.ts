import type {PayStatusAnswer} from '../core/types'

interface OrderState {
  status: 'success' | 'unship' | 'fail'
  /** Order that the payment has been moved to. This one then counts as unpaid. */
  newOrderNo?: string
}

const MAINLAND_PAID = 2

const isOn = (flag: unknown) => Number(flag) === 1

/** Derives the state of an order from the server's response. */
export function parseOrderState(answer: PayStatusAnswer, isMainland: boolean): OrderState {
  if (isMainland) return {status: Number(answer.displayStatus) === MAINLAND_PAID ? 'success' : 'fail'}
  if (isOn(answer.shipStatus)) return {status: 'success'}
  if (isOn(answer.checkStatus)) return {status: 'unship'}
  if (isOn(answer.redirect) && answer.newOrderNo) return {status: 'fail', newOrderNo: String(answer.newOrderNo)}
  return {status: 'fail'}
}
