import {expect, test} from 'vitest'
import {parseFamilyScenes} from './parseFamilyScenes'

const names = (...lists: unknown[]) => parseFamilyScenes('1001', ...lists).map(scenes => scenes.map(({name}) => name))

test('drops scenes that are invalid or belong to another home, and throws if that leaves none', () => {
  const ours = {id: 1, name: 'Ours', familyId: 1001}
  const theirs = {id: 2, name: 'Theirs', familyId: '1002'}
  expect(names([ours, theirs, null, '?', {name: 'Without id'}], [{id: 3, name: 'Nobody says'}])).toEqual([
    ['Ours'],
    ['Nobody says'],
  ])
  expect(names([theirs], [ours])).toEqual([[], ['Ours']])
  expect(names(undefined, [])).toEqual([[], []])
  expect(() => names([theirs], [])).toThrow()
  expect(() => names({})).toThrow()
})
