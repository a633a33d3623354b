import {expect, test} from 'vitest'
import {getOrderRefusalNotice} from './getOrderRefusalNotice'

test.each([
  [13403, {content: 'service_subscribe_unfinished_order_popup', title: 'commont.tip.text', opens: 'order'}],
  [13551, {content: 'service_subscribe_already_in_subscription', opens: 'plan'}],
  [13405, {content: 'good.expireGood'}],
  [13408, {toast: 'response.error.13408', opens: 'order'}],
  [12100, {toast: 'vasGoods:service_add_on_cannot_purchase_toast'}],
  ['noMoMopayAPP', {toast: 'momopay.uninstall'}],
  ['13404', {toast: 'error.operateFail'}],
  [undefined, {toast: 'error.operateFail'}],
])('picks the right notice for the error code %s', (code, notice) => {
  expect(getOrderRefusalNotice(code, 'Base')).toMatchObject(notice)
})

test.each([
  ['OEM', {content: 'good.unclosedOrder', title: ''}],
  ['Kolvetra', {content: 'kolvetra.response.error.13408', title: 'kolvetra.cloudStorageDetail.renew.cancelTitle'}],
] as const)('uses the texts of the %s edition for an unfinished order', (edition, notice) => {
  expect(getOrderRefusalNotice(13403, edition)).toMatchObject(notice)
})
