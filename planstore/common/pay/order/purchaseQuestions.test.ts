import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {expect, test, vi} from 'vitest'
import {toGoods} from '../../../core/goods/toGoods'
import type {OfferPurchase} from './purchaseOffer'
import {purchaseQuestions} from './purchaseQuestions'

await initI18n({tables: planStoreTables}, 'en-US')
const edition = vi.hoisted(() => ({enabledSubscribeTax: false}))
vi.mock('../../../core/settings/editionSwitches', async original => ({
  ...(await original<object>()),
  get enabledSubscribeTax() {
    return edition.enabledSubscribeTax
  },
}))

test.each([
  [false, 'Total: US$5.39'],
  [true, 'Tax: US$0.40\nTotal: US$5.39'],
])(
  'shows the total of an order that costs more than displayed, with sales tax enabled: %s',
  (enabledSubscribeTax, content) => {
    Object.assign(edition, {enabledSubscribeTax})
    const sale = {goods: toGoods({curName: 'US', curSymbol: '$'}), shown: 5.24, beforeTax: 4.99} as OfferPurchase
    const order = {orderNo: '9100', finalAmount: '5.39'}
    expect(purchaseQuestions.costsMore(order, sale, vi.fn(), vi.fn()).content).toBe(content)
  },
)
