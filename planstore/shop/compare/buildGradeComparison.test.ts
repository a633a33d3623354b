import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {expect, test} from 'vitest'
import {toGoods} from '../../core/goods/toGoods'
import {parseGradeBenefits} from '../../core/records/parseBenefits'
import type {CheapestOffer} from '../../core/services/goods'
import {buildGradeComparison} from './buildGradeComparison'

await initI18n({tables: planStoreTables}, 'en-US')

const chargeType = 'vipStrategy' as const
const catalog = {
  rightsList: parseGradeBenefits([{grade: 'plus', attrList: [{rightsType: 'storageStrategy'}]}]),
  cheapList: [
    {goodsId: 'Plus without a valid price', grade: 'Plus', allowDeviceNumber: 9, salePrice: undefined},
    {goodsId: 'Plus for 1', grade: 'Plus', allowDeviceNumber: 1},
    {goodsId: 'Plus for 4', grade: 'plus', allowDeviceNumber: 4},
    {goodsId: 'Plus for 2', grade: 'PLUS', allowDeviceNumber: 2},
    {goodsId: 'Basic for 9', grade: 'Basic', allowDeviceNumber: 9},
    {goodsId: 'Plus for 9', grade: 'Plus', allowDeviceNumber: 9},
  ].map(offer => toGoods({salePrice: '4.99', ...offer}) as CheapestOffer),
}

test.each([
  ['all grades by default', {tabs: undefined, expected: ['Lite', 'Basic', 'Plus', 'Pro', 'No Plan']}],
  ['only the grades that the shop shows', {tabs: ['Basic', 'Plus'], expected: ['Basic', 'Plus']}],
  ['all grades except "No Plan" while the shop has no offers', {tabs: [], expected: ['Lite', 'Basic', 'Plus', 'Pro']}],
])('compares %s', (_case, {tabs, expected}) => {
  const grades = buildGradeComparison(catalog, {chargeType, tabs})
  expect(grades.map(({label}) => label)).toEqual(expected)
})

test.each([
  ['shows the first two offers of a grade', {cameraCount: undefined, expected: ['Plus for 1', 'Plus for 4']}],
  ['shows only offers that cover all cameras', {cameraCount: '4', expected: ['Plus for 4', 'Plus for 9']}],
])('%s', (_case, {cameraCount, expected}) => {
  const [plus] = buildGradeComparison(catalog, {chargeType, tabs: ['Plus'], cameraCount})
  expect(plus?.offers.map(({goodsId}) => goodsId)).toEqual(expected)
})

test('shows the benefits of a grade, whatever the case of its name', () => {
  const [plus] = buildGradeComparison(catalog, {chargeType, tabs: ['Plus']})
  expect(plus?.benefits).toMatchObject([{rightsType: 'storageStrategy'}])
})
