import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {expect, test} from 'vitest'
import {type RawGoods, toGoods} from '../../core/goods/toGoods'
import {parseGradeBenefits} from '../../core/records/parseBenefits'
import type {CheapestOffer} from '../../core/services/goods'
import {buildGradeComparison} from './buildGradeComparison'

await initI18n({tables: planStoreTables}, 'en-US')

const offer = (goodsId: number, grade: string, allowDeviceNumber: number, salePrice: unknown = '4.99') =>
  toGoods({goodsId, grade, allowDeviceNumber, salePrice} as RawGoods) as CheapestOffer
const catalog = {
  rightsList: parseGradeBenefits([{grade: 'plus', attrList: [{rightsType: 'storageStrategy'}]}]),
  cheapList: [
    offer(9, 'Plus', 9, {odd: true}),
    offer(1, 'Plus', 1),
    offer(2, 'plus', 4),
    offer(3, 'PLUS', 2),
    offer(4, 'Basic', 1),
    offer(5, 'Plus', 9),
  ],
}
const chargeType = 'vipStrategy' as const

test.each([
  ['returns all grades', {}, ['Lite', 'Basic', 'Plus', 'Pro', 'No Plan'], [1, 2]],
  ['returns only the grades that the shop shows', {tabs: ['Basic', 'Plus']}, ['Basic', 'Plus'], [1, 2]],
  [
    'returns all grades except "No Plan" while the shop has no offers',
    {tabs: []},
    ['Lite', 'Basic', 'Plus', 'Pro'],
    [1, 2],
  ],
  ['returns only offers that cover all cameras', {cameras: '4'}, ['Lite', 'Basic', 'Plus', 'Pro', 'No Plan'], [2, 5]],
])('%s', (_case, asked, labels, offers) => {
  const grades = buildGradeComparison(catalog, {chargeType, ...asked})
  expect(grades.map(({label}) => label)).toEqual(labels)
  const plus = grades.find(({value}) => value === 'Plus')
  expect(plus?.offers.map(({goodsId}) => goodsId)).toEqual(offers)
  expect(plus?.benefits).toHaveLength(1)
})
