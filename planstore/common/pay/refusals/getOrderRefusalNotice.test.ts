import {expect, test} from 'vitest'
import {getOrderRefusalNotice} from './getOrderRefusalNotice'

const UNFINISHED_ORDER = 13403

test.each([
  [
    'an unfinished order',
    UNFINISHED_ORDER,
    {title: 'commont.tip.text', content: 'service_subscribe_unfinished_order_popup', opens: 'order'},
  ],
  ['an existing plan', 13551, {content: 'service_subscribe_already_in_subscription', opens: 'plan'}],
  ['an expired offer', 13405, {content: 'good.expireGood'}],
  ['an order that is already paid', 13408, {toast: 'response.error.13408', opens: 'order'}],
  ["an add-on that can't be bought", 12100, {toast: 'vasGoods:service_add_on_cannot_purchase_toast'}],
  ['a missing payment app', 'noMoMopayAPP', {toast: 'momopay.uninstall'}],
])('returns the notice for %s', (_case, code, notice) => {
  expect(getOrderRefusalNotice(code, 'Base')).toMatchObject(notice)
})

test.each([
  // Strings are codes of payment steps, such as "noMoMopayAPP".
  ['a code sent as a string', String(UNFINISHED_ORDER)],
  ['an error without a code', undefined],
])('returns only a general notice for %s', (_case, code) => {
  expect(getOrderRefusalNotice(code, 'Base')).toEqual({toast: 'error.operateFail'})
})

test.each([
  ['OEM', {title: '', content: 'good.unclosedOrder'}],
  // Despite the other code in its key, this text is about an unfinished order.
  ['Kolvetra', {title: 'kolvetra.cloudStorageDetail.renew.cancelTitle', content: 'kolvetra.response.error.13408'}],
] as const)('uses the texts of the %s edition for an unfinished order', (edition, notice) => {
  expect(getOrderRefusalNotice(UNFINISHED_ORDER, edition)).toMatchObject(notice)
})
