import {refusal} from '@app/workbench/cloud/responses'
import {setPaymentConfig} from '@app/workbench/test/payments'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import axios, {AxiosError} from 'axios'
import {beforeEach, describe, expect, test} from 'vitest'
import {paymentApi} from './paymentApi'
import {Put} from './paymentRequest'

beforeEach(() => setPaymentConfig())

const SESSION_EXPIRED = 12002

// The host's operation for signing out has a different name in each edition.
test.each([
  ['oversea', 'mv://common/logout'],
  ['mainland', 'mv://common/loginout'],
] as const)('signs the user out if the session has expired: %s', async (environment, url) => {
  const phone = simulatePhone()
  setPaymentConfig({environment, nativePrefix: 'mv://'})
  phone.cloud({nextAnswers: {'*': refusal(SESSION_EXPIRED, {message: 'expired'})}})
  // Payments replace the server's message with a fixed one.
  await expect(paymentApi.getPayResult()).rejects.toMatchObject({code: SESSION_EXPIRED, msg: 'no permission'})
  expect(phone.calls().map(({text}) => text)).toContain(url)
  expect(phone.state.settings.signedIn).toBe(false)
})

describe('if the server refuses the date of a request', () => {
  const HOUR = 3_600_000

  interface SendOptions {
    offset?: number
    /** Maximum number of retries after a refused date. */
    errorCount: number
  }

  /** Sends a request. Returns for each attempt whether its date was an hour ahead. */
  async function sendRequest(options: SendOptions) {
    simulatePhone()
    const areHourAhead: boolean[] = []
    // Replaces the simulated server until the next call of `simulatePhone`.
    axios.defaults.adapter = async config => {
      const date = Date.parse(String(config.headers['x-pcs-date']))
      areHourAhead.push(date > Date.now() + HOUR / 2)
      const response = {status: 412, statusText: '', headers: {}, data: '', config}
      throw new AxiosError('refused', undefined, config, undefined, response)
    }
    await expect(Put('/user.info.GetUserInfo', {}, options)).rejects.toMatchObject({response: {status: 412}})
    return areHourAhead
  }

  test.each([0, 1])('resends the request at most %i times', async errorCount => {
    expect(await sendRequest({errorCount})).toHaveLength(1 + errorCount)
  })

  test("doesn't apply a given clock offset again", async () => {
    expect(await sendRequest({offset: HOUR, errorCount: 1})).toEqual([true, false])
  })
})
