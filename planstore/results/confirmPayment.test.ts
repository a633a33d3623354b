import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, onTestFinished, test, vi} from 'vitest'
import {confirmPayment} from './confirmPayment'
import {parsePayResultParams} from './parsePayResultParams'

const APP_STORE = '6'
const CARD = '2'

const ORDER = '9'
/** Order of the plan that the user is changing. */
const CURRENT_PLAN_ORDER = '8'

test.each([
  [
    'a cheaper plan from the App Store, which starts with the next period, as a success that opens the current plan',
    {payAppId: APP_STORE, orderCheckType: 'downgrade', expected: {status: 'success', planOrderNo: CURRENT_PLAN_ORDER}},
  ],
  [
    'any other plan from the App Store as not delivered',
    {payAppId: APP_STORE, orderCheckType: '', expected: {status: 'unship', planOrderNo: ORDER}},
  ],
  [
    'a cheaper plan that was paid by card as not delivered',
    {payAppId: CARD, orderCheckType: 'downgrade', expected: {status: 'unship', planOrderNo: ORDER}},
  ],
])('reports a paid order without delivery: %s', async (_case, {payAppId, orderCheckType, expected}) => {
  vi.useFakeTimers({toFake: ['setTimeout', 'clearTimeout']})
  onTestFinished(() => void vi.useRealTimers())
  const paidOrder = {checkStatus: 1, shipStatus: '0', orderCheckType}
  simulatePhone().cloud({answers: {'strategy.pay.GetPayResult': paidOrder}})
  const params = {payOrderNo: ORDER, operateNo: CURRENT_PLAN_ORDER, payAppId}
  const confirmation = confirmPayment(parsePayResultParams(params))
  // By then, the server has been asked as often as allowed.
  await vi.advanceTimersByTimeAsync(60_000)
  expect(await confirmation).toEqual({orderNo: ORDER, ...expected})
})
