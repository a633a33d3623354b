import {expect, test} from 'vitest'
import {familyScenes} from './familyScenes'

const names = (...lists: unknown[]) => familyScenes('1001', ...lists).map(scenes => scenes.map(({name}) => name))

test("what can't be read or belongs to another family is left out, as long as something remains", () => {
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
