import {expect, test} from 'vitest'
import {MONTH, YEAR} from './durations'
import {choices, emptySelection, type SelectionAction, type SelectionState, selectionReducer} from './selection'
import {getSpecs, type SpecName, type SpecValue} from './specs'
import {toGoods} from './toGoods'

/** Offers in no particular order, with IDs that describe them. Those not named "once" renew. */
const offers = [
  {goodsId: 'Pro, 2 cameras, monthly', grade: 'Pro', allowDeviceNumber: 2, serviceTime: MONTH},
  {goodsId: 'Basic, 1 camera, once', grade: 'Basic', allowDeviceNumber: 1, serviceTime: MONTH, renewFlag: 'no'},
  {goodsId: 'Basic, 1 camera, yearly', grade: 'Basic', allowDeviceNumber: 1, serviceTime: YEAR},
  {goodsId: 'Basic, 1 camera, monthly', grade: 'Basic', allowDeviceNumber: 1, serviceTime: MONTH},
  {goodsId: 'Basic, 10 cameras, monthly', grade: 'Basic', allowDeviceNumber: 10, serviceTime: MONTH},
  {goodsId: 'Basic, 2 cameras, yearly', grade: 'Basic', allowDeviceNumber: 2, serviceTime: YEAR},
  {goodsId: 'Plus, 1 camera, monthly', grade: 'Plus', allowDeviceNumber: 1, serviceTime: MONTH},
  {goodsId: 'Plus, 2 cameras, monthly', grade: 'Plus', allowDeviceNumber: 2, serviceTime: MONTH},
  {goodsId: 'Plus, 4 cameras, yearly', grade: 'Plus', allowDeviceNumber: 4, serviceTime: YEAR},
].map(goods => toGoods({renewFlag: 'renew', ...goods}))
const offersWithNewIds = offers.map(goods => ({...goods, goodsId: `new: ${goods.goodsId}`}))
/** `_key` of "Basic, 2 cameras, yearly". */
const currentPlanKey = `Basic_renew_2_${YEAR}`

const specs = getSpecs('vipStrategy')
const load = (options: Partial<SelectionAction & {type: 'loaded'}> = {}): SelectionAction => ({
  type: 'loaded',
  offers,
  ...options,
})
const choose = (spec: SpecName, value: SpecValue): SelectionAction => ({type: 'chose', spec, value})
const select = (...actions: SelectionAction[]): SelectionState =>
  actions.reduce((state, action) => selectionReducer(specs, state, action), emptySelection)

test.each<[string, {actions: SelectionAction[]; expected: string | undefined}]>([
  [
    'starts with the lowest grade, auto-renewal, the fewest cameras and the shortest duration',
    {actions: [load()], expected: 'Basic, 1 camera, monthly'},
  ],
  ['selects the requested grade', {actions: [load({requested: {grade: 'Plus'}})], expected: 'Plus, 1 camera, monthly'}],
  [
    "ignores a requested grade that isn't sold",
    {actions: [load({requested: {grade: 'Gold'}})], expected: 'Basic, 1 camera, monthly'},
  ],
  [
    'selects the requested offer, whatever grade is requested',
    {
      actions: [load({requested: {goodsId: 'Plus, 4 cameras, yearly', grade: 'Pro'}})],
      expected: 'Plus, 4 cameras, yearly',
    },
  ],
  [
    "ignores a requested offer that isn't sold",
    {actions: [load({requested: {goodsId: 'Gold, 1 camera, monthly'}})], expected: 'Basic, 1 camera, monthly'},
  ],
  [
    'selects the offer that matches the current plan',
    {actions: [load({initialKey: currentPlanKey})], expected: 'Basic, 2 cameras, yearly'},
  ],
  [
    "doesn't return to the offer that matches the current plan when offers are refetched",
    {
      actions: [load({initialKey: currentPlanKey}), choose('grade', 'Plus'), load({initialKey: currentPlanKey})],
      expected: 'Plus, 2 cameras, monthly',
    },
  ],
  [
    'keeps the number of cameras when the grade changes',
    {
      actions: [load(), choose('allowDeviceNumber', 2), choose('grade', 'Plus')],
      expected: 'Plus, 2 cameras, monthly',
    },
  ],
  [
    'keeps auto-renewal turned off after a look at a grade that always renews',
    {
      actions: [load(), choose('renewFlag', 'no'), choose('grade', 'Pro'), choose('grade', 'Basic')],
      expected: 'Basic, 1 camera, once',
    },
  ],
  [
    'keeps the number of cameras after a look at a grade that is only sold for more',
    {actions: [load(), choose('grade', 'Pro'), choose('grade', 'Basic')], expected: 'Basic, 1 camera, monthly'},
  ],
  [
    "doesn't return to a yearly plan after a look at one that doesn't renew",
    {
      actions: [load(), choose('serviceTime', YEAR), choose('renewFlag', 'no'), choose('renewFlag', 'renew')],
      expected: 'Basic, 1 camera, monthly',
    },
  ],
  [
    'keeps the number of cameras when the duration is tapped, even if a plan for fewer is on sale by now',
    {
      actions: [
        load({offers: offers.filter(({goodsId}) => goodsId !== 'Plus, 1 camera, monthly')}),
        choose('grade', 'Plus'),
        load(),
        choose('serviceTime', MONTH),
      ],
      expected: 'Plus, 2 cameras, monthly',
    },
  ],
  [
    "falls back to the new grade's first values if it lacks the selected ones",
    {
      actions: [load({requested: {goodsId: 'Plus, 4 cameras, yearly'}}), choose('grade', 'Pro')],
      expected: 'Pro, 2 cameras, monthly',
    },
  ],
  [
    'accepts a number as a string',
    {actions: [load(), choose('allowDeviceNumber', '10')], expected: 'Basic, 10 cameras, monthly'},
  ],
  [
    'keeps the selection when offers are refetched',
    {actions: [load(), choose('grade', 'Plus'), load()], expected: 'Plus, 1 camera, monthly'},
  ],
  [
    'keeps the selection when offers get new IDs',
    {
      actions: [load({requested: {goodsId: 'Plus, 4 cameras, yearly'}}), load({offers: offersWithNewIds})],
      expected: 'new: Plus, 4 cameras, yearly',
    },
  ],
  [
    'prefers a requested grade to the previous selection',
    {
      actions: [load(), choose('grade', 'Plus'), load({requested: {grade: 'Pro'}})],
      expected: 'Pro, 2 cameras, monthly',
    },
  ],
  ['selects nothing if there are no offers', {actions: [load(), load({offers: []})], expected: undefined}],
])('%s', (_case, {actions, expected}) => {
  expect(select(...actions).goods?.goodsId).toBe(expected)
})

test('finds the requested offer by its ID as a string', () => {
  const offersWithNumericIds = offers.map((goods, index) => ({...goods, goodsId: index}))
  expect(select(load({offers: offersWithNumericIds, requested: {goodsId: '5'}})).goods).toBe(offersWithNumericIds[5])
})

test('sorts the values of each option, and limits them to those that fit the options before it', () => {
  const selection = select(load())
  expect(choices(specs, selection, 'grade')).toEqual(['Basic', 'Plus', 'Pro'])
  expect(choices(specs, selection, 'renewFlag')).toEqual(['renew', 'no'])
  expect(choices(specs, selection, 'allowDeviceNumber')).toEqual([1, 2, 10])
  expect(choices(specs, selection, 'serviceTime')).toEqual([MONTH, YEAR])
})
