import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {PaymentLibConfig} from '../core/PaymentLibConfig'
import {checkPayResult} from './checkPayResult'

test.each([
  ['the mainland edition by default', {}, 'order.detail.GetByUserId', {displayStatus: '2'}],
  [
    'the partner edition',
    {environment: 'oversea', projectType: 'Kolvetra'},
    'vas.order.GetPayResult',
    {shipStatus: '1'},
  ],
  ['the other international editions', {environment: 'oversea'}, 'strategy.pay.GetPayResult', {shipStatus: 1}],
] as const)('requests the payment result with the method of %s', async (_case, edition, method, answer) => {
  const phone = simulatePhone()
  PaymentLibConfig.environment = 'oversea'
  phone.cloud({answers: {[method]: answer}})
  const end = await checkPayResult({orderId: '7', appleFlag: 1, operateId: '9', allCount: 0, ...edition})
  expect(end).toEqual({status: 'success', orderNo: '7', result: answer})
  expect(phone.entries('request')).toMatchObject([
    {method, data: {orderId: '7', orderNo: '7', appleFlag: 1, operateId: '9'}},
  ])
})
