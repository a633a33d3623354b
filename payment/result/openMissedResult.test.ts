import {charge} from '@app/workbench/host/payment/ledger'
import {createOrder, payAppIds, setPaymentConfig} from '@app/workbench/test/payments'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {beforeEach, expect, test} from 'vitest'
import {type PaymentStage, savePendingPayment, updatePendingPayment} from '../core/pendingPayments'
import {openMissedResult} from './openMissedResult'

beforeEach(() => setPaymentConfig())

const resultPage = {moduleKey: 'protect-rn', moduleName: 'PayResult'}
const otherResultPage = {moduleKey: 'other', moduleName: 'Result'}

interface PaidPurchase {
  payAppId?: string
  stage?: PaymentStage
  camera?: string
  returnRnInfo?: typeof resultPage
  /** Whether it was paid after the screen had opened. */
  isNewer?: boolean
}

/** Pays for a plan, then loads a screen for the camera "desk1/0" twice at the same time. */
async function openScreen(purchase: PaidPurchase) {
  const {payAppId = payAppIds.card, stage = 'open', camera = 'desk1/0', returnRnInfo = resultPage, isNewer} = purchase
  const phone = simulatePhone()
  const {orderNo} = await createOrder(phone, {payAppId})
  await charge(phone, orderNo)
  await savePendingPayment({orderId: orderNo, payAppId, returnRnInfo}, {cameras: [camera]})
  await updatePendingPayment(orderNo, () => ({stage}))
  // The payment was made just now, so the opening time decides which of the two came first.
  const openedAt = Date.now() + (isNewer ? -1000 : 1000)
  const load = () => openMissedResult({cameras: ['desk1/0'], resultPage}, openedAt)
  const [hasResult, hasResultAgain] = await Promise.all([load(), load()])
  return {hasResult, hasResultAgain, pages: phone.state.containers.map(({component}) => component)}
}

test.each<[string, PaidPurchase]>([
  ['a card payment', {}],
  // The user approved it in PayPal, but closed the app before the server had responded.
  ['a PayPal payment', {payAppId: payAppIds.paypal, stage: 'approved'}],
])('shows the missed result of %s once, even if the screen loads twice', async (_case, purchase) => {
  expect(await openScreen(purchase)).toEqual({hasResult: true, hasResultAgain: true, pages: ['PayResult']})
})

test.each<[string, PaidPurchase]>([
  ['whose result was already shown', {stage: 'told'}],
  // Other plug-ins don't record which results they have shown.
  ['with the result page of another plug-in', {returnRnInfo: otherResultPage}],
  ['for another camera', {camera: 'desk2/0'}],
  // The payment provider still leads the user back to the result.
  ['made after the screen had opened', {isNewer: true}],
])('ignores a payment %s', async (_case, purchase) => {
  expect(await openScreen(purchase)).toEqual({hasResult: false, hasResultAgain: false, pages: []})
})
