import {expect, test} from 'vitest'
import {parseRecommendations} from './recommendations'

const createRecord = (title: string, weight: unknown) => ({weight, materialInfo: {title}})
const getTitles = (materialList: unknown, isSortedByWeight?: boolean) =>
  parseRecommendations({materialList}, isSortedByWeight).map(({title}) => title)

test('sorts recommendations by weight, even if it is a string', () => {
  const list = [createRecord('light', 5), createRecord('weightless', 'none'), createRecord('heavy', '12')]
  expect(getTitles(list, true)).toEqual(['heavy', 'light', 'weightless'])
})

test("keeps the host's order otherwise", () => {
  expect(getTitles([createRecord('light', 5), createRecord('heavy', 12)])).toEqual(['light', 'heavy'])
})

test('skips entries that are null, but keeps those without content, which are shown empty', () => {
  expect(getTitles([null, {materialInfo: null}])).toEqual([''])
})

test('returns no recommendations if there is no list', () => {
  expect(getTitles('none')).toEqual([])
})
