import type {PhoneSettings} from '@app/workbench/host/types'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test, vi} from 'vitest'
import {CheckSupportApplePromotion, CheckSupportInApple, checkIsNewAppleId, checkIsSandBox} from './appStore'
import {PaymentLibConfig} from './core/PaymentLibConfig'
import type {Environment, ProjectType} from './core/types'

/** Runs the four checks: purchases, promotional offers, sandbox, and whether the account is new. */
async function runAllChecks(settings: Partial<PhoneSettings>, environment?: Environment, projectType?: ProjectType) {
  const phone = simulatePhone(settings)
  const checks = [CheckSupportInApple, CheckSupportApplePromotion, checkIsSandBox, checkIsNewAppleId]
  const answers = []
  for (const check of checks) answers.push(await check(environment, projectType))
  return {phone, answers}
}

const isNew = {result: true, purchaseInfos: []}
test.each<[string, Environment | undefined, ProjectType | undefined, unknown[]]>([
  ['9.2.5', 'oversea', 'Base', [false, false, false, {}]],
  ['9.2.6', 'oversea', 'OEM', [true, false, true, {}]],
  ['9.2.7', 'oversea', undefined, [true, true, true, {}]],
  ['v9.3.8', undefined, undefined, [true, true, true, isNew]],
  ['9.3.8b', 'oversea', 'Base', [false, false, false, {}]],
  ['1.6.0', 'oversea', 'Kolvetra', [false, false, false, {}]],
  ['1.6.1', 'oversea', 'Kolvetra', [true, false, false, {}]],
  ['2.10', 'oversea', 'Kolvetra', [true, true, true, isNew]],
  ['9.3.1', 'mainland', 'Base', [false, false, false, {}]],
  ['10.0.0', 'mainland', 'Base', [true, false, false, {}]],
])(
  'only passes the checks that app version %s (%s, %s) supports',
  async (appVersion, environment, projectType, expected) => {
    expect((await runAllChecks({appVersion}, environment, projectType)).answers).toEqual(expected)
  },
)

test('returns the defaults on Android without calling the host', async () => {
  const {answers, phone} = await runAllChecks({system: 'android'}, 'oversea')
  expect(answers).toEqual([false, false, false, {}])
  expect(phone.entries('call')).toEqual([])
})

test('reports purchases as unsupported if the App Store does not respond, and asks again next time', async () => {
  vi.useFakeTimers()
  const phone = simulatePhone()
  phone.host({'pay/supportApplePay': 'silent'})
  const answer = CheckSupportInApple('oversea')
  await vi.advanceTimersByTimeAsync(5000)
  expect(await answer).toBe(false)
  phone.host()
  expect(await CheckSupportInApple('oversea')).toBe(true)
  vi.useRealTimers()
})

test('in the mainland edition, the server can turn off purchases that the phone supports', async () => {
  for (const [appStore, asked] of [
    [false, 0],
    [true, 1],
  ] as const) {
    const phone = simulatePhone({appStore})
    phone.cloud({answers: {'vas.manage.GetSupportVasSwitchConfig': {support: 'false'}}})
    expect(await CheckSupportInApple('mainland')).toBe(false)
    expect(phone.entries('request')).toHaveLength(asked)
  }
})

test('an account with a subscription is not new, and the result is empty without a purchase list', async () => {
  const phone = simulatePhone()
  const data = {goodsList: [{goodsId: 'desk-month'}], payAppId: '6'}
  const {orderNo} = (await phone.callCloud('strategy.order.CreateOrder', data)) as {orderNo: string}
  await phone.callCloud('workbench.ledger.Pay', {orderNo, transactionId: 't'})
  expect(await checkIsNewAppleId('oversea')).toMatchObject({result: false, purchaseInfos: [{}]})
  phone.refuseNextCall(undefined, 'pay/getApplePayAllPurchaseInfo')
  expect(await checkIsNewAppleId('oversea')).toEqual({})
})

test("checks set the library's environment, and all but `CheckSupportInApple` reset its bridge prefix", async () => {
  simulatePhone()
  PaymentLibConfig.nativePrefix = 'mv://'
  await CheckSupportInApple('oversea')
  expect(PaymentLibConfig).toMatchObject({environment: 'oversea', nativePrefix: 'mv://'})
  await checkIsSandBox()
  expect(PaymentLibConfig.nativePrefix).toBe('mv://')
  await checkIsSandBox('oversea')
  expect(PaymentLibConfig.nativePrefix).toBe('')
})
