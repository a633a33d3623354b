import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, onTestFinished, test, vi} from 'vitest'
import {confirmPayment} from './confirmPayment'
import {parsePayResultParams} from './parsePayResultParams'

const APP_STORE = '6'
const CARD = '2'

test.each([
  [
    'a cheaper plan from the App Store, which starts with the next period, as a success that opens the current plan',
    {payAppId: APP_STORE, orderCheckType: 'downgrade', expected: {status: 'success', planOrderNo: '8'}},
  ],
  [
    'any other plan from the App Store as not delivered',
    {payAppId: APP_STORE, orderCheckType: '', expected: {status: 'unship', planOrderNo: '9'}},
  ],
  [
    'a cheaper plan that was paid by card as not delivered',
    {payAppId: CARD, orderCheckType: 'downgrade', expected: {status: 'unship', planOrderNo: '9'}},
  ],
])('reports a paid order without delivery: %s', async (_case, {payAppId, orderCheckType, expected}) => {
  vi.useFakeTimers({toFake: ['setTimeout', 'clearTimeout']})
  onTestFinished(() => void vi.useRealTimers())
  const paidOrder = {checkStatus: 1, shipStatus: '0', orderCheckType}
  simulatePhone().cloud({answers: {'strategy.pay.GetPayResult': paidOrder}})
  const confirmation = confirmPayment(parsePayResultParams({payOrderNo: '9', operateNo: '8', payAppId}))
  // By then, the server has been asked as often as allowed.
  await vi.advanceTimersByTimeAsync(60_000)
  expect(await confirmation).toEqual({orderNo: '9', ...expected})
})
