import {setRunningPlugin} from '@app/runtime/runningPlugin'
import {payAppIds, setPaymentConfig} from '@app/workbench/test/payments'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {beforeEach, describe, expect, test} from 'vitest'
import type {Environment, PaymentConfig} from '../core/types'
import {createPayment} from './createPayment'

setRunningPlugin({name: 'plan-store', version: '2'})
beforeEach(() => setPaymentConfig())

const {appStore, paypal, momo, wechat} = payAppIds
const returnRnInfo = {moduleKey: 'protect-rn', moduleName: 'PayResult', props: {isFree: false, num: 0, from: 'a b'}}

/** Creates a payment with PayPal by default. Returns its request and the logged result of the validation. */
async function create(config: Partial<PaymentConfig>, environment?: Environment) {
  const phone = simulatePhone()
  const webPaymentCenter = {h5UrlConfig: {domainAddr: 'https://pay.example'}}
  phone.cloud({answers: {'common.service.GlobalConfigGet': webPaymentCenter, '*': {}}})
  setPaymentConfig({environment, projectInfo: config.projectInfo})
  await createPayment({config: {orderId: '7', payAppId: paypal, returnRnInfo, ...config}, orderInfo: {}})
  const request = phone.requests().find(({method}) => method.endsWith('CreatePayment'))
  const log = phone.records().find(({error_message}) => error_message)
  // The log has the result in this field even if the request is valid.
  const {paymentError: validation} = JSON.parse(String(log?.error_message))
  return {request, validation}
}

const redirectPage = 'https://pay.example/webFront/Base_zentavobaseapp/h5-oas-oversea-payment/rnRedirect/index.html'
/** Contains no `isFree`, as links into the app omit `false`. */
const linkIntoApp = 'rn/vas/jump?mk=protect-rn&mn=PayResult&num=0&from=a b&payOrderNo=7&payAppId=4'

test.each<[string, {config: Partial<PaymentConfig>; fields: object}]>([
  [
    'returns from PayPal through a web page',
    // Only characters that would end or change a value are encoded, so the space in `from` stays.
    {
      config: {payAppId: paypal},
      fields: {
        returnUrl: `${redirectPage}?isFree=false&num=0&from=a b&payOrderNo=7&payAppId=1&moduleKey=protect-rn&moduleName=PayResult&lan=en-US&`,
        cancelUrl: `${redirectPage}?payOrderNo=7&payAppId=1&moduleKey=vas-order-oversea&moduleName=VasOrderList&`,
      },
    },
  ],
  [
    'returns from MoMo through a link into the app',
    {config: {payAppId: momo}, fields: {returnUrl: `orvellife://${linkIntoApp}`}},
  ],
  [
    'returns from MoMo to an OEM app through the URL scheme of its brand',
    {
      config: {payAppId: momo, projectInfo: {projectType: 'OEM', brandName: 'Nord Lys'}},
      fields: {returnUrl: `nordlys://${linkIntoApp}`},
    },
  ],
  [
    'needs no return links for the App Store',
    {config: {payAppId: appStore}, fields: {returnUrl: 'applePay', cancelUrl: ''}},
  ],
  [
    'uses the links set by the caller',
    {config: {returnUrl: 'a', cancelUrl: 'b'}, fields: {returnUrl: 'a', cancelUrl: 'b'}},
  ],
  [
    'lets `createPaymentProps` override the fields of the request',
    {config: {createPaymentProps: {returnUrl: 'c', operateNo: '9'}}, fields: {returnUrl: 'c', operateNo: '9'}},
  ],
])('%s', async (_case, {config, fields}) => {
  const {request, validation} = await create(config)
  expect(request?.method).toBe('strategy.order.CreatePayment')
  expect(request?.data).toMatchObject({orderId: '7', orderNo: '7', ...fields})
  expect(validation).toBe('CreatePayment Props Success')
})

test('creates a payment in the mainland edition', async () => {
  const {request, validation} = await create({payAppId: wechat}, 'mainland')
  // `aliNewSign` is set by default, whatever the payment method.
  expect(request).toMatchObject({
    method: 'order.pay.CreatePayment',
    data: {returnUrl: expect.stringMatching(/^https:/), aliNewSign: true},
  })
  expect(validation).toBe('CreatePayment Props Success')
})

test("creates a payment with the buyer's data in the partner edition", async () => {
  const customerInfoData = {customerEmail: 'e', customerFullName: 'n', customerPhoneNumber: 'p', customerCountry: 'c'}
  const {request, validation} = await create({
    payAppId: appStore,
    projectInfo: {projectType: 'Kolvetra'},
    kolvetraInfo: {customerInfoData},
  })
  expect(request).toMatchObject({
    method: 'vas.order.CreatePayment',
    data: {
      needEncode: true,
      localOrderTime: expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/),
      orderTimestamp: expect.any(Number),
      ...customerInfoData,
    },
  })
  expect(validation).toBe('CreatePayment Props Success')
})

test('sends an invalid request anyway, but logs it', async () => {
  const {request, validation} = await create({createPaymentProps: {authorityList: 'not a list'}})
  expect(request).toBeDefined()
  expect(validation).toBe('CreatePayment Props Error')
})

describe('if the server names no domain for web pages', () => {
  async function createWithoutDomain(payAppId: string) {
    const phone = simulatePhone()
    phone.cloud({answers: {'common.service.GlobalConfigGet': {}, 'strategy.order.CreatePayment': {}}})
    const payment = createPayment({config: {orderId: '7', payAppId, returnRnInfo}, orderInfo: {}})
    return {phone, payment}
  }

  test("creates no payment with PayPal, which couldn't return to the app", async () => {
    const {phone, payment} = await createWithoutDomain(paypal)
    await expect(payment).rejects.toBe('the redirect page has no URL')
    expect(phone.requests('strategy.order.CreatePayment')).toEqual([])
  })

  test('creates a payment with MoMo, which returns through a link into the app', async () => {
    const {phone, payment} = await createWithoutDomain(momo)
    await payment
    expect(phone.requests('strategy.order.CreatePayment')).toHaveLength(1)
  })
})
