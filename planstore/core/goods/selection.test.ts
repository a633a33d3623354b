import {expect, test} from 'vitest'
import {choices, emptySelection, type SelectionAction, selectionReducer} from './selection'
import {getSpecs} from './specs'
import {toGoods} from './toGoods'

const MONTH = 2_678_400
const YEAR = 12 * MONTH
const offer = (goodsId: number, grade: string, renewFlag: string, allowDeviceNumber: number, serviceTime: number) =>
  toGoods({goodsId, grade, renewFlag, allowDeviceNumber, serviceTime})
const offers = [
  offer(1, 'Pro', 'renew', 2, MONTH),
  offer(2, 'Basic', 'no', 1, MONTH),
  offer(3, 'Basic', 'renew', 1, YEAR),
  offer(4, 'Basic', 'renew', 1, MONTH),
  offer(5, 'Basic', 'renew', 10, MONTH),
  offer(6, 'Basic', 'renew', 2, YEAR),
  offer(7, 'Plus', 'renew', 2, MONTH),
  offer(8, 'Plus', 'renew', 4, YEAR),
]
const specs = getSpecs('vipStrategy')
const loaded = (more: Partial<SelectionAction & {type: 'loaded'}> = {}): SelectionAction => ({
  type: 'loaded',
  offers,
  ...more,
})
const chose = (spec: 'grade' | 'renewFlag' | 'allowDeviceNumber' | 'serviceTime', value: string | number) =>
  ({type: 'chose', spec, value}) as const
const reduceActions = (...actions: SelectionAction[]) =>
  actions.reduce((state, action) => selectionReducer(specs, state, action), emptySelection)

const otherIds = offers.map(goods => ({...goods, goodsId: Number(goods.goodsId) + 100}))
test.each<[string, number | undefined, SelectionAction[]]>([
  ['starts with the lowest grade, auto-renewal, the fewest cameras and the shortest duration', 4, [loaded()]],
  ['selects the requested grade', 7, [loaded({requested: {grade: 'Plus'}})]],
  ["ignores a requested grade that isn't sold", 4, [loaded({requested: {grade: 'Gold'}})]],
  ['selects the requested offer, even if its ID is a string', 8, [loaded({requested: {goodsId: '8', grade: 'Pro'}})]],
  ["ignores a requested offer that isn't sold", 4, [loaded({requested: {goodsId: 99}})]],
  ['selects the offer that matches the current plan', 6, [loaded({requested: {key: offers[5]?._key}})]],
  ['selects only from the values that the server wants to be shown', 3, [loaded({shownValues: {serviceTime: [YEAR]}})]],
  ['keeps the cameras when the grade changes', 7, [loaded(), chose('allowDeviceNumber', 2), chose('grade', 'Plus')]],
  [
    'falls back to the first duration that the new grade has',
    1,
    [loaded({requested: {goodsId: 8}}), chose('grade', 'Pro')],
  ],
  ['accepts a value as a string', 5, [loaded(), chose('allowDeviceNumber', '10')]],
  ['keeps the selection when offers are refetched', 7, [loaded(), chose('grade', 'Plus'), loaded()]],
  ['keeps the selection when offers get new IDs', 108, [loaded({requested: {goodsId: 8}}), loaded({offers: otherIds})]],
  ['gives priority to a requested grade', 1, [loaded(), chose('grade', 'Plus'), loaded({requested: {grade: 'Pro'}})]],
  ['selects nothing if there are no offers', undefined, [loaded(), loaded({offers: []})]],
])('%s', (_case, goodsId, actions) => {
  expect(reduceActions(...actions).goods?.goodsId).toBe(goodsId)
})

test('limits the values of each option to those that fit the options before it', () => {
  const state = reduceActions(loaded())
  expect(choices(specs, state, 'grade')).toEqual(['Basic', 'Plus', 'Pro'])
  expect(choices(specs, state, 'renewFlag')).toEqual(['renew', 'no'])
  expect(choices(specs, state, 'allowDeviceNumber')).toEqual([1, 2, 10])
  expect(choices(specs, state, 'serviceTime')).toEqual([MONTH, YEAR])
  expect(choices(specs, reduceActions(loaded({shownValues: {serviceTime: [String(YEAR), 5]}})), 'serviceTime')).toEqual(
    [YEAR],
  )
})
