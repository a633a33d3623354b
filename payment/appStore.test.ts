import {charge} from '@app/workbench/host/payment/ledger'
import {createOrder, payAppIds, setPaymentConfig} from '@app/workbench/test/payments'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {beforeEach, describe, expect, onTestFinished, test, vi} from 'vitest'
import {CheckSupportApplePromotion, CheckSupportInApple, checkIsNewAppleId, checkIsSandBox} from './appStore'
import {PaymentLibConfig} from './core/PaymentLibConfig'
import type {Environment, ProjectType} from './core/types'

beforeEach(() => setPaymentConfig())

/** Runs all four checks for a new account in the sandbox, and returns those that succeed. */
async function getPassedChecks(environment?: Environment, projectType?: ProjectType): Promise<string[]> {
  const {result: isNewAccount} = await checkIsNewAppleId(environment, projectType)
  const results = {
    purchase: await CheckSupportInApple(environment, projectType),
    offer: await CheckSupportApplePromotion(environment, projectType),
    sandbox: await checkIsSandBox(environment, projectType),
    'new account': isNewAccount,
  }
  return Object.entries(results)
    .filter(([, isPassed]) => isPassed)
    .map(([check]) => check)
}

type EditionName = 'default' | 'international' | 'OEM' | 'partner' | 'mainland'
const editions: Record<EditionName, [environment?: Environment, projectType?: ProjectType]> = {
  default: [],
  international: ['oversea', 'Base'],
  OEM: ['oversea', 'OEM'],
  partner: ['oversea', 'Kolvetra'],
  mainland: ['mainland', 'Base'],
}

test.each<[EditionName, string, string[]]>([
  ['international', '9.2.5', []],
  ['OEM', '9.2.6', ['purchase', 'sandbox']],
  ['international', '9.2.7', ['purchase', 'offer', 'sandbox']],
  ['default', 'v9.3.8', ['purchase', 'offer', 'sandbox', 'new account']],
  ['international', '9.3.8b', []],
  ['partner', '1.6.0', []],
  ['partner', '1.6.1', ['purchase']],
  ['partner', '2.10', ['purchase', 'offer', 'sandbox', 'new account']],
  ['mainland', '9.3.1', []],
  ['mainland', '10.0.0', ['purchase']],
])('the %s edition passes these checks in version %s: %j', async (edition, appVersion, expected) => {
  simulatePhone({appVersion})
  expect(await getPassedChecks(...editions[edition])).toEqual(expected)
})

test('supports no check on Android, without calling the host', async () => {
  const phone = simulatePhone({system: 'android'})
  expect(await getPassedChecks('oversea')).toEqual([])
  expect(phone.calls()).toEqual([])
})

test('reports purchases as unsupported only while the App Store does not respond', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const phone = simulatePhone()
  phone.host({'pay/supportApplePay': 'silent'})
  const answer = CheckSupportInApple('oversea')
  await vi.advanceTimersByTimeAsync(5000)
  expect(await answer).toBe(false)
  phone.host()
  expect(await CheckSupportInApple('oversea')).toBe(true)
})

describe('in the mainland edition', () => {
  const SWITCH = 'vas.manage.GetSupportVasSwitchConfig'

  test('the server can turn off purchases', async () => {
    const phone = simulatePhone()
    phone.cloud({answers: {[SWITCH]: {support: 'false'}}})
    expect(await CheckSupportInApple('mainland')).toBe(false)
    expect(phone.requests(SWITCH)).toHaveLength(1)
  })

  test("the server isn't asked if the phone can't buy anyway", async () => {
    const phone = simulatePhone({appStore: false})
    expect(await CheckSupportInApple('mainland')).toBe(false)
    expect(phone.requests()).toEqual([])
  })
})

test("an account with a subscription isn't new", async () => {
  const phone = simulatePhone()
  const {orderNo} = await createOrder(phone, {payAppId: payAppIds.appStore})
  await charge(phone, orderNo)
  expect(await checkIsNewAppleId('oversea')).toMatchObject({result: false, purchaseInfos: [{productId: 'desk-month'}]})
})

test("it's unknown whether an account is new if the host doesn't list its purchases", async () => {
  const phone = simulatePhone()
  phone.host({'pay/getApplePayAllPurchaseInfo': 'refused'})
  expect(await checkIsNewAppleId('oversea')).toEqual({})
})

describe('a check with an environment', () => {
  test('applies it to all payments', async () => {
    simulatePhone()
    await checkIsSandBox('mainland')
    expect(PaymentLibConfig.environment).toBe('mainland')
  })

  test.each([
    ['resets', {check: checkIsSandBox, expected: ''}],
    ['keeps, if it is `CheckSupportInApple`,', {check: CheckSupportInApple, expected: 'mv://'}],
  ])('%s the prefix of bridge paths', async (_case, {check, expected}) => {
    simulatePhone()
    setPaymentConfig({nativePrefix: 'mv://'})
    await check('oversea')
    expect(PaymentLibConfig.nativePrefix).toBe(expected)
  })
})

test('a check without an environment keeps the configuration', async () => {
  simulatePhone()
  setPaymentConfig({environment: 'mainland', nativePrefix: 'mv://'})
  await checkIsSandBox()
  expect(PaymentLibConfig).toMatchObject({environment: 'mainland', nativePrefix: 'mv://'})
})
