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

/** Explains a failure, then returns the texts that the user sees and what the button opens. */
async function explain(failure: object, more: object = {}) {
  const phone = simulatePhone()
  const container = registerContainer({enter_from: 'test', params: {}})
  let question: DialogQuestion | undefined
  container.dialogs.question = {
    ask(asked) {
      question = asked
    },
  }
  const openPlan = vi.fn()
  await showRefusalNotice({failure, openPlan, ...more}, container)
  question?.onConfirm?.()
  return {
    words: [question?.content, ...getToasts().map(({text}) => text)].filter(Boolean),
    plan: openPlan.mock.calls[0]?.[0],
    page: phone.front()?.component,
  }
}
const shop = {shopChargeType: 'vipStrategy'}
const strategyId = samplePlans.forFourCameras.id
const subscribed = {code: 13551, data: {strategyId}}

test.each<[string, object, object, object]>([
  ['an unfinished order', {code: 13404, data: {orderNo: '9001'}}, shop, {page: 'VasOrderDetail'}],
  ['an order whose number is missing', {code: 13408}, shop, {page: 'VasOrderList'}],
  [
    'an existing plan, which the shop names',
    subscribed,
    shop,
    {words: [expect.stringContaining('Plus')], plan: String(strategyId)},
  ],
  [
    "an existing plan, which other pages don't name",
    subscribed,
    {},
    {words: [expect.not.stringContaining('Plus')], plan: String(strategyId)},
  ],
  [
    "an add-on that can't be bought, with its name filled in",
    {code: 12100},
    {},
    {words: [expect.not.stringContaining('{{')]},
  ],
  ['an expired session, outside the shop', {code: '12002'}, {}, {words: [expect.stringContaining('log in again')]}],
  ['a failure that the user already knows about', {code: 13404, isTold: true}, shop, {words: [], page: undefined}],
])('shows the right notice, if any, for %s', async (_case, failure, more, seen) => {
  expect(await explain(failure, more)).toMatchObject(seen)
})
