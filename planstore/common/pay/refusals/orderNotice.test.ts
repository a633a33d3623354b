import {expect, test} from 'vitest'
import {orderNotice} from './orderNotice'

test.each([
  [13403, {content: 'service_subscribe_unfinished_order_popup', title: 'commont.tip.text', opens: 'order'}],
  [13551, {content: 'service_subscribe_already_in_subscription', opens: 'plan'}],
  [13405, {content: 'good.expireGood'}],
  [13408, {toast: 'response.error.13408', opens: 'order'}],
  [12100, {toast: 'vasGoods:service_add_on_cannot_purchase_toast'}],
  ['noMoMopayAPP', {toast: 'momopay.uninstall'}],
  ['13404', {toast: 'error.operateFail'}],
  [undefined, {toast: 'error.operateFail'}],
])('picks the notice for the code %s', (code, notice) => {
  expect(orderNotice(code, 'Base')).toMatchObject(notice)
})

test.each([
  ['OEM', {content: 'good.unclosedOrder', title: ''}],
  ['Kolvetra', {content: 'kolvetra.response.error.13408', title: 'kolvetra.cloudStorageDetail.renew.cancelTitle'}],
] as const)("uses the edition's own texts for an unfinished order: %s", (edition, notice) => {
  expect(orderNotice(13403, edition)).toMatchObject(notice)
})
