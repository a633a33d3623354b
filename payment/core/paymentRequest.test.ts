import {refusal} from '@app/workbench/cloud/responses'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import axios, {AxiosError} from 'axios'
import {expect, test} from 'vitest'
import {PaymentLibConfig} from './PaymentLibConfig'
import {paymentApi} from './paymentApi'
import {Put} from './paymentRequest'

test.each([
  ['oversea', 'common/logout'],
  ['mainland', 'common/loginout'],
] as const)('signs the user out when the session has expired: %s', async (environment, path) => {
  const phone = simulatePhone()
  Object.assign(PaymentLibConfig, {environment, nativePrefix: 'mv://'})
  phone.cloud({nextAnswers: {'*': refusal(12002, {message: 'expired'})}})
  await expect(paymentApi.getPayResult()).rejects.toMatchObject({code: 12002, msg: 'no permission'})
  const calls = phone.entries('call').map(({text}) => text)
  expect(calls).toContain(`mv://${path}`)
  expect(phone.state.settings.signedIn).toBe(false)
  PaymentLibConfig.nativePrefix = ''
})

test('applies a given clock offset to the first attempt, and limits the retries after a rejected date', async () => {
  simulatePhone()
  const HOUR = 3_600_000
  const sent: [verb: unknown, isAhead: boolean][] = []
  axios.defaults.adapter = async config => {
    sent.push([config.method, Date.parse(String(config.headers['x-pcs-date'])) > Date.now() + HOUR / 2])
    const response = {status: 412, statusText: '', headers: {}, data: '', config}
    throw new AxiosError('refused', undefined, config, undefined, response)
  }
  await expect(Put('/user.info.GetUserInfo', {}, {offset: HOUR, errorCount: 1})).rejects.toMatchObject({
    response: {status: 412},
  })
  expect(sent).toEqual([
    ['put', true],
    ['put', false],
  ])
})
