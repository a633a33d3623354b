import {RefusalCode} from '@app/payment/core/orderRefusal'
import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {toast} from '@app/ui/toast'
import {getToasts} from '@app/ui/toastMessages'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {beforeEach, expect, test, vi} from 'vitest'
import {type DialogQuestion, registerContainer} from '../../../core/containers'
import {showRefusalNotice} from './showRefusalNotice'

await initI18n({tables: planStoreTables}, 'en-US')
beforeEach(() => toast.removeAll())

const ALREADY_PAID = 13408
const ADD_ON_UNAVAILABLE = 12100
const SESSION_EXPIRED = '12002'

/** Shows the notice for a failure in the shop, or on another screen, and confirms it if it is a dialog. */
async function showAndConfirm(failure: object, {isInShop = true} = {}) {
  const phone = simulatePhone()
  const container = registerContainer({enter_from: 'test', params: {}})
  const ask = vi.fn((question: DialogQuestion) => question.onConfirm?.())
  container.dialogs.question = {ask}
  const openPlan = vi.fn()
  const shop = {chargeType: 'vipStrategy', edition: 'Base'} as const
  await showRefusalNotice({failure, openPlan, shop: isInShop ? shop : undefined}, container)
  return {
    dialogText: ask.mock.lastCall?.[0].content,
    toasts: getToasts().map(({text}) => text),
    openPlan,
    openedPage: phone.front()?.component,
  }
}

test('leads to an unfinished order', async () => {
  const {openedPage} = await showAndConfirm({code: RefusalCode.Unfinished, data: {orderNo: '9001'}})
  expect(openedPage).toBe('VasOrderDetail')
})

test("leads to the list of orders if the paid one isn't named", async () => {
  const {openedPage} = await showAndConfirm({code: ALREADY_PAID})
  expect(openedPage).toBe('VasOrderList')
})

const existingPlan = samplePlans.forFourCameras
const alreadySubscribed = {code: RefusalCode.Subscribed, data: {strategyId: existingPlan.id}}

test('leads to an existing plan', async () => {
  const {openPlan} = await showAndConfirm(alreadySubscribed)
  expect(openPlan).toHaveBeenCalledWith(String(existingPlan.id), undefined)
})

test.each([
  [
    'names the grade of an existing plan in the shop',
    {isInShop: true, text: `You already have a subscription to the ${existingPlan.grade} plan.`},
  ],
  ["doesn't name an existing plan on other screens", {isInShop: false, text: 'you are already in a subscription'}],
])('%s', async (_case, {isInShop, text}) => {
  const {dialogText} = await showAndConfirm(alreadySubscribed, {isInShop})
  expect(dialogText).toContain(text)
})

test("names the service that can't be bought", async () => {
  const {toasts} = await showAndConfirm({code: ADD_ON_UNAVAILABLE})
  expect(toasts).toEqual(['virove dero cannot be purchased right now.'])
})

test('asks to log in again after the session has expired, outside the shop', async () => {
  const {toasts} = await showAndConfirm({code: SESSION_EXPIRED}, {isInShop: false})
  expect(toasts).toEqual(['Your login has expired. Please log in again.'])
})

test('shows nothing for a failure that the user already knows about', async () => {
  const {dialogText, toasts} = await showAndConfirm({code: RefusalCode.Unfinished, isTold: true})
  expect(dialogText).toBeUndefined()
  expect(toasts).toEqual([])
})
