import {expect, test} from 'vitest'
import {MONTH, YEAR} from '../../core/goods/durations'
import type {Goods} from '../../core/goods/types'
import {findClosestGoods, findExactGoods, getOptionValues, type OptionName, toDesiredOptions} from './findClosestGoods'

type Plan = Pick<Goods, 'goodsId' | OptionName>

const plusYear: Plan = {goodsId: 1, grade: 'Plus', renewFlag: 'no', allowDeviceNumber: 1, serviceTime: YEAR}
const plusMonth: Plan = {goodsId: 2, grade: 'Plus', renewFlag: 'renew', allowDeviceNumber: 4, serviceTime: MONTH}
const basicMonth: Plan = {goodsId: 3, grade: 'Basic', renewFlag: 'renew', allowDeviceNumber: 1, serviceTime: MONTH}
const basicYear: Plan = {goodsId: 4, grade: 'basic', renewFlag: 'renew', allowDeviceNumber: 1, serviceTime: YEAR}
const entryMonth: Plan = {goodsId: 5, grade: 'Entry', renewFlag: 'no', allowDeviceNumber: 4, serviceTime: MONTH}
const plans = [plusYear, plusMonth, basicMonth, basicYear, entryMonth]

test('prefers a renewing plan if only the grade is given', () => {
  expect(findClosestGoods(plans, {grade: 'plus'})).toBe(plusMonth)
})

interface TapCase {
  selected: Plan
  tapped: {option: OptionName; value: string | number}
  expected: Plan
}
test.each<[string, TapCase]>([
  [
    'changes only the tapped option if possible',
    {selected: basicMonth, tapped: {option: 'serviceTime', value: YEAR}, expected: basicYear},
  ],
  // The yearly Plus plan for one camera doesn't renew.
  [
    'keeps auto-renewal rather than the number of cameras and the duration if no plan has all three',
    {selected: basicYear, tapped: {option: 'grade', value: 'plus'}, expected: plusMonth},
  ],
  [
    'selects the lowest grade that has the tapped duration if the selected grade lacks it',
    {selected: entryMonth, tapped: {option: 'serviceTime', value: YEAR}, expected: basicYear},
  ],
])('%s', (_case, {selected, tapped: {option, value}, expected}) => {
  const desired = toDesiredOptions(selected, {[option]: value})
  expect(findClosestGoods(plans, desired, option)).toBe(expected)
})

test('finds no plan if none is on sale', () => {
  expect(findClosestGoods([], {grade: 'plus'})).toBeUndefined()
})

test('lists each grade once, from lowest to highest, after unknown ones', () => {
  const goldMonth = {...basicMonth, grade: 'Gold'}
  expect(getOptionValues([...plans, goldMonth], 'grade')).toEqual(['gold', 'entry', 'basic', 'plus'])
})

test('finds an exact match only if all options agree', () => {
  expect(findExactGoods(plans, toDesiredOptions(basicMonth, {serviceTime: YEAR}))).toBe(basicYear)
  expect(findExactGoods(plans, toDesiredOptions(basicMonth, {grade: 'plus'}))).toBeUndefined()
})
