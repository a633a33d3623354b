import {expect, test} from 'vitest'
import {choices, nothingChosen, type SelectionAction, selectionReducer} from './selection'
import {specsOf} from './specs'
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
const specs = specsOf('vipStrategy')
const loaded = (more: Partial<SelectionAction & {type: 'loaded'}> = {}): SelectionAction => ({
  type: 'loaded',
  offers,
  ...more,
})
const chose = (spec: 'grade' | 'renewFlag' | 'allowDeviceNumber' | 'serviceTime', value: string | number) =>
  ({type: 'chose', spec, value}) as const
const after = (...actions: SelectionAction[]) =>
  actions.reduce((state, action) => selectionReducer(specs, state, action), nothingChosen)

const otherIds = offers.map(goods => ({...goods, goodsId: Number(goods.goodsId) + 100}))
test.each<[string, number | undefined, SelectionAction[]]>([
  ['first the smallest grade, renewing, for fewest cameras, for the shortest time', 4, [loaded()]],
  ['a wanted grade', 7, [loaded({want: {grade: 'Plus'}})]],
  ['a wanted grade that is not sold', 4, [loaded({want: {grade: 'Gold'}})]],
  ['a wanted offer, whose id comes as text', 8, [loaded({want: {goodsId: '8', grade: 'Pro'}})]],
  ['a wanted offer that is not sold', 4, [loaded({want: {goodsId: 99}})]],
  ['an offer like the running plan', 6, [loaded({want: {key: offers[5]?._key}})]],
  ['only what the server wants shown', 3, [loaded({prefer: {serviceTime: [YEAR]}})]],
  ['another grade keeps the cameras', 7, [loaded(), chose('allowDeviceNumber', 2), chose('grade', 'Plus')]],
  ['and takes the first duration that it has', 1, [loaded({want: {goodsId: 8}}), chose('grade', 'Pro')]],
  ['a choice given as text', 5, [loaded(), chose('allowDeviceNumber', '10')]],
  ['the fresh offers keep the choice', 7, [loaded(), chose('grade', 'Plus'), loaded()]],
  ['also under new ids', 108, [loaded({want: {goodsId: 8}}), loaded({offers: otherIds})]],
  ['unless another grade is wanted', 1, [loaded(), chose('grade', 'Plus'), loaded({want: {grade: 'Pro'}})]],
  ['no offers', undefined, [loaded(), loaded({offers: []})]],
])('%s', (_case, goodsId, actions) => {
  expect(after(...actions).goods?.goodsId).toBe(goodsId)
})

test('each choice shows what the ones above it leave', () => {
  const state = after(loaded())
  expect(choices(specs, state, 'grade')).toEqual(['Basic', 'Plus', 'Pro'])
  expect(choices(specs, state, 'renewFlag')).toEqual(['renew', 'no'])
  expect(choices(specs, state, 'allowDeviceNumber')).toEqual([1, 2, 10])
  expect(choices(specs, state, 'serviceTime')).toEqual([MONTH, YEAR])
  expect(choices(specs, after(loaded({prefer: {serviceTime: [String(YEAR), 5]}})), 'serviceTime')).toEqual([YEAR])
})
