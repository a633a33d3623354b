import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {openOrders} from './openPlugins'

test('opens an order in the plug-in for orders, with the same data in both parameters', () => {
  const phone = simulatePhone()
  openOrders({orderNo: '9001', enter_from: 'home'})
  // The host reads only one of the parameters, `extendParam` or `ext`.
  const data = '{"orderNo":"9001","enter_from":"home"}'
  expect(phone.calls('common/startModule')).toMatchObject([
    {text: `common/startModule?mk=vas-order-oversea&mn=VasOrderDetail&ext=${data}&extendParam=${data}`},
  ])
})
