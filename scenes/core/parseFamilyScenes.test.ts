import {expect, test} from 'vitest'
import {parseFamilyScenes} from './parseFamilyScenes'

const FAMILY_ID = '1001'
const ours = {id: 1, name: 'Ours', familyId: 1001}
const withoutHome = {id: 2, name: 'Without a home'}
const theirs = {id: 3, name: 'Theirs', familyId: '1002'}

/** Parses lists of scenes and returns the names in each. */
const parseNames = (...lists: unknown[]) =>
  parseFamilyScenes(FAMILY_ID, ...lists).map(scenes => scenes.map(({name}) => name))

test('drops the scenes of another home, but keeps those without any', () => {
  expect(parseNames([theirs], [ours, withoutHome])).toEqual([[], ['Ours', 'Without a home']])
})

test('drops invalid scenes', () => {
  expect(parseNames([null, '?', {name: 'Without an ID'}, ours])).toEqual([['Ours']])
})

test('returns an empty list for a missing one', () => {
  expect(parseNames(undefined, [])).toEqual([[], []])
})

test.each([
  ['all scenes were dropped', [[theirs], []]],
  ["a list isn't an array", [{}, [ours]]],
])('throws if %s, so that the user sees an error, not an empty list', (_case, lists) => {
  expect(() => parseNames(...lists)).toThrow('The response has no valid scenes')
})
