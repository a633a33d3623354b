import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {createOrder} from './orders'

test.each([
  ['oversea', 'strategy.order.CreateOrder'],
  ['kolvetra', 'vas.order.CreateOrder'],
] as const)('creates an order in the "%s" shop with %s', async (environment, method) => {
  const phone = simulatePhone()
  await createOrder({goodsList: [{goodsId: 102, num: 1}], payAppId: '1'}, environment)
  expect(phone.requests(method)).toHaveLength(1)
})

test.each([
  ['not requested', {body: {}, order: {}, lacksOffer: false}],
  ['requested and returned', {body: {needIdentifier: true}, order: {appleSign: {}}, lacksOffer: false}],
  ['requested but not returned', {body: {needIdentifier: true}, order: {}, lacksOffer: true}],
])('tells whether the signed App Store offer is missing: %s', async (_case, {body, order, lacksOffer}) => {
  simulatePhone().cloud({answers: {'strategy.order.CreateOrder': {orderNo: '1', ...order}}})
  expect(await createOrder(body)).toMatchObject({orderNo: '1', lacksOffer})
})
