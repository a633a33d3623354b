import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {toast} from '@app/ui/toast'
import {getToasts} from '@app/ui/toastMessages'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {beforeEach, expect, test, vi} from 'vitest'
import {openContainer, type Question} from '../../../core/containers'
import {explainRefusal} from './explainRefusal'

await initI18n({tables: planStoreTables}, 'en-US')
beforeEach(() => toast.removeAll())

/** What the user reads, and where the button leads. */
async function explain(failure: object, more: object = {}) {
  const phone = simulatePhone()
  const container = openContainer({enter_from: 'test', params: {}})
  let question: Question | undefined
  container.dialogs.question = {
    ask(asked) {
      question = asked
    },
  }
  const openPlan = vi.fn()
  await explainRefusal({failure, openPlan, ...more}, container)
  question?.onConfirm?.()
  return {
    words: [question?.content, ...getToasts().map(({text}) => text)].filter(Boolean),
    plan: openPlan.mock.calls[0]?.[0],
    page: phone.front()?.component,
  }
}
const shop = {shop: 'vipStrategy'}
const subscribed = {code: 13551, data: {strategyId: 501}}

test.each<[string, object, object, object]>([
  ['an unfinished order', {code: 13404, data: {orderNo: '9001'}}, shop, {page: 'VasOrderDetail'}],
  ['orders, none of them named', {code: 13408}, shop, {page: 'VasOrderList'}],
  ['a plan, named in the shop', subscribed, shop, {words: [expect.stringContaining('Plus')], plan: '501'}],
  ['a plan, elsewhere', subscribed, {}, {words: [expect.not.stringContaining('Plus')], plan: '501'}],
  ['nowhere, and names what can not be bought', {code: 12100}, {}, {words: [expect.not.stringContaining('{{')]}],
  ['to a new sign-in, outside the shop', {code: '12002'}, {}, {words: [expect.stringContaining('log in again')]}],
  ['what the user was told before', {code: 13404, isTold: true}, shop, {words: [], page: undefined}],
])('a refusal leads to what stands in the way: %s', async (_case, failure, more, seen) => {
  expect(await explain(failure, more)).toMatchObject(seen)
})
