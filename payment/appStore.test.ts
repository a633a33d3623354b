import {charge} from '@app/workbench/host/payment/ledger'
import {createOrder, payAppIds, setPaymentConfig} from '@app/workbench/test/payments'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {beforeEach, describe, expect, onTestFinished, test, vi} from 'vitest'
import {CheckSupportApplePromotion, CheckSupportInApple, checkIsNewAppleId, checkIsSandBox} from './appStore'
import {PaymentLibConfig} from './core/PaymentLibConfig'
import type {Environment, ProjectType} from './core/types'

beforeEach(() => setPaymentConfig())

const allChecks = ['purchase', 'offer', 'sandbox', 'new account']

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

type Edition = [environment: Environment, projectType: ProjectType]
const international: Edition = ['oversea', 'Base']
const oem: Edition = ['oversea', 'OEM']
const partner: Edition = ['oversea', 'Kolvetra']
const mainland: Edition = ['mainland', 'Base']

test.each<[string, {edition: Edition; version: string; passed: string[]}]>([
  ['nothing before 9.2.6', {edition: international, version: '9.2.5', passed: []}],
  ['purchases since 9.2.6, also in OEM apps', {edition: oem, version: '9.2.6', passed: ['purchase', 'sandbox']}],
  ['offers since 9.2.7', {edition: international, version: '9.2.7', passed: ['purchase', 'offer', 'sandbox']}],
  ['the check for a new account since 9.3.8', {edition: international, version: '9.3.8', passed: allChecks}],
  ['nothing in the partner edition before 1.6.1', {edition: partner, version: '1.6.0', passed: []}],
  ['purchases in the partner edition since 1.6.1', {edition: partner, version: '1.6.1', passed: ['purchase']}],
  ['everything in the partner edition since 2.10', {edition: partner, version: '2.10', passed: allChecks}],
  ['nothing in the mainland edition before 9.3.2', {edition: mainland, version: '9.3.1', passed: []}],
  ['only purchases in the mainland edition', {edition: mainland, version: '10.0.0', passed: ['purchase']}],
])('the app supports %s', async (_case, {edition, version, passed}) => {
  simulatePhone({appVersion: version, protocolVersion: version})
  expect(await getPassedChecks(...edition)).toEqual(passed)
})

test("supports everything in a new app, whose own version doesn't matter", async () => {
  simulatePhone({appVersion: '1.0.0'})
  expect(await getPassedChecks(...international)).toEqual(allChecks)
})

test('checks for the international edition by default', async () => {
  simulatePhone({protocolVersion: '9.3.8'})
  expect(await getPassedChecks()).toEqual(allChecks)
})

test('ignores a "v" before the protocol version', async () => {
  simulatePhone({protocolVersion: 'v9.3.8'})
  expect(await getPassedChecks(...international)).toEqual(allChecks)
})

test('takes a protocol version with any other letter for too old', async () => {
  simulatePhone({protocolVersion: '9.3.8b'})
  expect(await getPassedChecks(...international)).toEqual([])
})

test('supports no check on Android, without calling the host', async () => {
  const phone = simulatePhone({system: 'android'})
  expect(await getPassedChecks('oversea')).toEqual([])
  expect(phone.calls()).toEqual([])
})

/** Time after which a check counts as failed. */
const TIMEOUT_MS = 5000

test('reports purchases as unsupported only while the App Store does not respond', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const phone = simulatePhone()
  phone.breakHost({'pay/supportApplePay': 'silent'})
  const answer = CheckSupportInApple('oversea')
  await vi.advanceTimersByTimeAsync(TIMEOUT_MS)
  expect(await answer).toBe(false)
  phone.repairHost()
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
  phone.breakHost({'pay/getApplePayAllPurchaseInfo': 'refused'})
  expect(await checkIsNewAppleId('oversea')).toEqual({})
})

describe('a check with an environment', () => {
  test('applies it to all payments', async () => {
    simulatePhone()
    await checkIsSandBox('mainland')
    expect(PaymentLibConfig.environment).toBe('mainland')
  })

  test('resets the prefix of bridge paths if it is called without one', async () => {
    simulatePhone()
    setPaymentConfig({nativePrefix: 'mv://'})
    await checkIsSandBox('oversea')
    expect(PaymentLibConfig.nativePrefix).toBe('')
  })

  test('keeps the prefix of bridge paths if it is the check for purchases', async () => {
    simulatePhone()
    setPaymentConfig({nativePrefix: 'mv://'})
    await CheckSupportInApple('oversea')
    expect(PaymentLibConfig.nativePrefix).toBe('mv://')
  })
})

test('a check without an environment keeps the configuration', async () => {
  simulatePhone()
  setPaymentConfig({environment: 'mainland', nativePrefix: 'mv://'})
  await checkIsSandBox()
  expect(PaymentLibConfig).toMatchObject({environment: 'mainland', nativePrefix: 'mv://'})
})
