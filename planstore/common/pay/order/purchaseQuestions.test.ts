import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {expect, test, vi} from 'vitest'
import {toGoods} from '../../../core/goods/toGoods'
import {toPriceTag} from '../../prices/toPriceTag'
import {buildHigherPriceQuestion} from './purchaseQuestions'

await initI18n({tables: planStoreTables}, 'en-US')
const edition = vi.hoisted(() => ({enabledSubscribeTax: false}))
vi.mock('../../../core/settings/editionSwitches', async original => ({
  ...(await original<object>()),
  get enabledSubscribeTax() {
    return edition.enabledSubscribeTax
  },
}))

test.each([
  [
    'shows the total of an order that costs more than displayed',
    {enabledSubscribeTax: false, content: 'Total: US$5.40'},
  ],
  [
    'also shows the tax in editions with sales tax',
    {enabledSubscribeTax: true, content: 'Tax: US$0.40\nTotal: US$5.40'},
  ],
])('%s', (_case, {enabledSubscribeTax, content}) => {
  edition.enabledSubscribeTax = enabledSubscribeTax
  const goods = toGoods({curName: 'US', curSymbol: '$'})
  const priceWithoutTax = 5
  const tapped = {goods, tag: toPriceTag(goods, priceWithoutTax), shownTotal: 5.25}
  const order = {orderNo: '9100', finalAmount: '5.40'}
  const question = buildHigherPriceQuestion(order, tapped, {onAccept() {}, onDecline() {}})
  expect(question.content).toBe(content)
})
