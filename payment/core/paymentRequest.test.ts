import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {PaymentLibConfig} from './PaymentLibConfig'
import {paymentApi} from './paymentApi'

test.each([
  ['oversea', 'common/logout'],
  ['mainland', 'common/loginout'],
] as const)('an ended sign-in signs the %s app out', async (environment, path) => {
  const phone = simulatePhone()
  Object.assign(PaymentLibConfig, {environment, nativePrefix: 'mv://'})
  phone.cloud({next: {code: 12002, desc: 'expired'}})
  await expect(paymentApi.getPayResult()).rejects.toMatchObject({code: 12002, msg: 'no permission'})
  const calls = phone.entries('call').map(({text}) => text)
  expect(calls).toContain(`mv://${path}`)
  expect(phone.state.settings.signedIn).toBe(false)
  PaymentLibConfig.nativePrefix = ''
})
