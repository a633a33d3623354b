import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, onTestFinished, test, vi} from 'vitest'
import {confirmPayment} from './confirmPayment'
import {parsePayResultParams} from './parsePayResultParams'

const APP_STORE = '6'
const CARD = '2'

test.each([
  [
    'a cheaper plan from the App Store, which starts with the next period, as a downgrade',
    {payAppId: APP_STORE, orderCheckType: 'downgrade', status: 'downgrade'},
  ],
  ['any other plan from the App Store as not delivered', {payAppId: APP_STORE, orderCheckType: '', status: 'unship'}],
  [
    'a cheaper plan that was paid by card as not delivered',
    {payAppId: CARD, orderCheckType: 'downgrade', status: 'unship'},
  ],
])('reports a paid order without delivery: %s', async (_case, {payAppId, orderCheckType, status}) => {
  vi.useFakeTimers({toFake: ['setTimeout', 'clearTimeout']})
  onTestFinished(() => void vi.useRealTimers())
  const paidOrder = {checkStatus: 1, shipStatus: '0', orderCheckType}
  simulatePhone().cloud({answers: {'strategy.pay.GetPayResult': paidOrder}})
  const confirmation = confirmPayment(parsePayResultParams({payOrderNo: '9', payAppId}))
  // By then, the server has been asked as often as allowed.
  await vi.advanceTimersByTimeAsync(60_000)
  expect(await confirmation).toEqual({status, orderNo: '9'})
})
