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
  [false, 'Total: US$5.39'],
  [true, 'Tax: US$0.40\nTotal: US$5.39'],
])(
  'shows the total of an order that costs more than displayed, with sales tax enabled: %s',
  (enabledSubscribeTax, content) => {
    Object.assign(edition, {enabledSubscribeTax})
    const goods = toGoods({curName: 'US', curSymbol: '$'})
    const tapped = {goods, tag: toPriceTag(goods, 4.99), shown: 5.24}
    const order = {orderNo: '9100', finalAmount: '5.39'}
    expect(buildHigherPriceQuestion(order, tapped, {onAccept: vi.fn(), onDecline: vi.fn()}).content).toBe(content)
  },
)
