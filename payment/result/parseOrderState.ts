import type {OrderState, PayStatusAnswer} from '../core/types'

/** Derives the state of a payment from the server's response. */
export function parseOrderState(answer: PayStatusAnswer, mainland: boolean): OrderState {
  const isOn = (status: unknown) => Number(status) === 1
  if (mainland) return {result: Number(answer.displayStatus) === 2 ? 'success' : 'fail'}
  if (isOn(answer.shipStatus)) return {result: 'success'}
  if (isOn(answer.checkStatus)) return {result: 'unship'}
  if (isOn(answer.redirect) && answer.newOrderNo) return {result: 'new', newOrderNo: String(answer.newOrderNo)}
  return {result: 'fail'}
}
