/*
 * Checks which texts and which next page a failure code leads to, comparing only the fields listed
 * in each row.
 */
import {expect, test} from 'vitest'
import {payFailureNotice} from './payFailureNotice'

// Numbers and strings are told apart: 13404 has its own dialog, while '13404' gets the general
// toast.
test.each([
  [13404, {content: 'service_subscribe_unfinished_order_popup', title: 'commont.tip.text', opens: 'order'}],
  [13551, {content: 'service_subscribe_already_in_subscription', opens: 'plan'}],
  [13405, {content: 'good.expireGood'}],
  [13408, {toast: 'response.error.13408', opens: 'order'}],
  [12101, {toast: 'response.error.12101'}],
  ['noMoMopayAPP', {toast: 'momopay.uninstall'}],
  ['13404', {toast: 'error.operateFail'}],
  [undefined, {toast: 'error.operateFail'}],
])('the code %s', (code, notice) => {
  expect(payFailureNotice(code, false)).toMatchObject(notice)
})

test('another edition has its own words for an unfinished order', () => {
  expect(payFailureNotice(13403, true)).toMatchObject({content: 'good.unclosedOrder', title: ''})
})
