import {expect, test} from 'vitest'
import {toGoods} from '../core/goods/toGoods'
import {getInitialTab, getTabOffers, getUpgradeTabs} from './upgradeGoods'

const buildOffers = (grades: string[]) => grades.map(grade => toGoods({grade}))

test.each([
  ['a tab for each grade, lowest first', {grades: ['Plus', 'Entry', 'Basic'], tabs: ['Entry', 'Basic', 'Plus']}],
  ['Starter before Entry', {grades: ['Entry', 'Starter'], tabs: ['Starter', 'Entry']}],
  ['unknown grades first', {grades: ['Pro', 'Gold'], tabs: ['Gold', 'Pro']}],
  ['no tabs if all offers have the same grade', {grades: ['Plus', 'Plus'], tabs: []}],
  ['no tabs without offers', {grades: [], tabs: []}],
])('shows %s', (_case, {grades, tabs}) => {
  expect(getUpgradeTabs(buildOffers(grades))).toEqual(tabs)
})

test.each([
  ['the tab of the requested grade, ignoring case', {requestedGrade: 'pro', expected: 'Pro'}],
  ['the first tab if the requested grade has none', {requestedGrade: 'Basic', expected: 'Entry'}],
  ['the first tab by default', {requestedGrade: undefined, expected: 'Entry'}],
])('opens %s', (_case, {requestedGrade, expected}) => {
  expect(getInitialTab(['Entry', 'Plus', 'Pro'], requestedGrade)).toBe(expected)
})

test('shows only the offers of the open tab', () => {
  const plus = toGoods({grade: 'Plus'})
  const entry = toGoods({grade: 'Entry'})
  expect(getTabOffers([plus, entry], 'Entry')).toEqual([entry])
})

test('shows all offers if there are no tabs', () => {
  const offers = buildOffers(['Plus', 'Plus'])
  expect(getTabOffers(offers, undefined)).toEqual(offers)
})
