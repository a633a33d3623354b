import {setReportingPlugin} from '@app/runtime/errors/reportingPlugin'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {PaymentLibConfig} from '../core/PaymentLibConfig'
import type {Environment, PaymentConfig} from '../core/types'
import {createPayment} from './createPayment'

setReportingPlugin({module: 'plan-store', version: '2'})

const returnRnInfo = {moduleKey: 'protect-rn', moduleName: 'PayResult', props: {isFree: false, num: 0, from: 'a b'}}
const redirect = 'http://localhost/webFront/Base_zentavobaseapp/h5-oas-oversea-payment/rnRedirect/index.html'

/** Creates a payment. Returns the method and data of its request, and the logged result of the validation. */
async function create(config: Partial<PaymentConfig>, environment: Environment = 'oversea') {
  const phone = simulatePhone()
  const isPayment = (method: string) => method.endsWith('CreatePayment')
  phone.cloud({answers: {'*': {h5UrlConfig: {domainAddr: 'http://localhost'}}}})
  Object.assign(PaymentLibConfig, {environment, H5_VAS_HOST: '', projectInfo: config.projectInfo})
  await createPayment({config: {orderId: '7', payAppId: '1', returnRnInfo, ...config}, orderInfo: {}})
  const sent = phone.entries('request').find(({method}) => isPayment(method))
  const verdict = phone
    .entries('record')
    .flatMap(({record}) => (record.error_message ? JSON.parse(String(record.error_message)).paymentError : []))
  return {method: sent?.method, data: sent?.data, verdict}
}

const native = 'rn/vas/jump?mk=protect-rn&mn=PayResult&num=0&from=a b&payOrderNo=7'
test.each<[string, Partial<PaymentConfig>, object]>([
  [
    'PayPal returns through a web page',
    {},
    {
      returnUrl: `${redirect}?isFree=false&num=0&from=a b&payOrderNo=7&payAppId=1&moduleKey=protect-rn&moduleName=PayResult&lan=en-US&`,
      cancelUrl: `${redirect}?payOrderNo=7&payAppId=1&moduleKey=vas-order-oversea&moduleName=VasOrderList&`,
    },
  ],
  ['MoMo returns through a deep link into the app', {payAppId: '4'}, {returnUrl: `orvellife://${native}&payAppId=4`}],
  [
    'the deep link into an OEM app uses its own URL scheme',
    {payAppId: '4', projectInfo: {projectType: 'OEM', brandName: 'Nord Lys'}},
    {returnUrl: `nordlys://${native}&payAppId=4`},
  ],
  ['the App Store needs no return links', {payAppId: '6'}, {returnUrl: 'applePay', cancelUrl: ''}],
  ['uses the links set by the caller', {returnUrl: 'a', cancelUrl: 'b'}, {returnUrl: 'a', cancelUrl: 'b'}],
  [
    '`createPaymentProps` override the fields of the request',
    {createPaymentProps: {returnUrl: 'c', operateNo: '9'}},
    {returnUrl: 'c', operateNo: '9'},
  ],
])('%s', async (_case, config, expected) => {
  const {method, data, verdict} = await create(config)
  expect(method).toBe('strategy.order.CreatePayment')
  expect(data).toMatchObject({orderId: '7', orderNo: '7', ...expected})
  expect(verdict).toEqual(['CreatePayment Props Success'])
})

test.each<[string, Partial<PaymentConfig>, Environment, string, object]>([
  [
    'in the mainland edition',
    {payAppId: 'wxpayApp'},
    'mainland',
    'order.pay.CreatePayment',
    {returnUrl: expect.stringMatching(/^https:/), aliNewSign: true},
  ],
  [
    "in the partner edition, with the buyer's data",
    {
      payAppId: '6',
      projectInfo: {projectType: 'Kolvetra'},
      kolvetraInfo: {customerInfoData: {customerEmail: 'e'} as never},
    },
    'oversea',
    'vas.order.CreatePayment',
    {
      needEncode: true,
      localOrderTime: expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/),
      orderTimestamp: expect.any(Number),
      customerEmail: 'e',
    },
  ],
])('creates a payment %s', async (_case, config, environment, method, fields) => {
  const created = await create(config, environment)
  expect(created).toMatchObject({method, data: fields, verdict: ['CreatePayment Props Success']})
})

test('sends an invalid request anyway, but logs it', async () => {
  const {method, verdict} = await create({returnRnInfo: undefined, createPaymentProps: {authorityList: 'x'}})
  expect(method).toBe('strategy.order.CreatePayment')
  expect(verdict).toEqual(['CreatePayment Props Error'])
})

test.each([
  ['1', false],
  ['4', true],
])('without a domain for the return page, provider %s can create a payment: %s', async (payAppId, isBegun) => {
  const phone = simulatePhone()
  phone.cloud({answers: {'common.service.GlobalConfigGet': {}}})
  Object.assign(PaymentLibConfig, {environment: 'oversea', H5_VAS_HOST: '', projectInfo: undefined})
  const created = createPayment({config: {orderId: '7', payAppId, returnRnInfo}, orderInfo: {}})
  await created.catch(() => {})
  expect(phone.entries('request').some(({method}) => method?.endsWith('CreatePayment'))).toBe(isBegun)
})
