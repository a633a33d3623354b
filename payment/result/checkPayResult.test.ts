import {lostRequest, refusal} from '@app/workbench/cloud/responses'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {checkPayResult} from './checkPayResult'

/** Limits the check to a single request. */
const withoutRetries = {allCount: 0}

// Each of these answers means that the order was successful.
test.each([
  ['the mainland edition by default', {edition: {}, method: 'order.detail.GetByUserId', answer: {displayStatus: '2'}}],
  [
    'the partner edition',
    {
      edition: {environment: 'oversea', projectType: 'Kolvetra'},
      method: 'vas.order.GetPayResult',
      answer: {shipStatus: '1'},
    },
  ],
  [
    'the other international editions',
    {edition: {environment: 'oversea'}, method: 'strategy.pay.GetPayResult', answer: {shipStatus: 1}},
  ],
] as const)('requests the payment result with the method of %s', async (_case, {edition, method, answer}) => {
  const phone = simulatePhone()
  phone.cloud({answers: {[method]: answer}})
  const payResult = await checkPayResult({orderId: '7', appleFlag: 1, operateId: '9', ...withoutRetries, ...edition})
  expect(payResult).toEqual({status: 'success', orderNo: '7', result: answer})
  expect(phone.requests()).toMatchObject([{method, data: {orderId: '7', orderNo: '7', appleFlag: 1, operateId: '9'}}])
})

// The missing `result` means that the outcome is unknown, whatever the status.
test.each([
  ['the request is lost', lostRequest, 'unship'],
  ['the server refuses to report on the order', refusal(), 'fail'],
])('returns no `result` if %s', async (_case, answer, status) => {
  const phone = simulatePhone()
  phone.cloud({answers: {'strategy.pay.GetPayResult': answer}})
  const payResult = await checkPayResult({orderId: '7', environment: 'oversea', ...withoutRetries})
  expect(payResult).toEqual({status, orderNo: '7'})
})
