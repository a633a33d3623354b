import {expect, test} from 'vitest'
import {currentFamily, hasRoomFor} from './currentFamily'

const app = {familyId: 'f1', familyName: 'Home', role: 'owner', bizFamilyId: '', bizFamilyName: 'Cabin', bizRole: ''}

test.each([
  ['', {familyId: 'f1', familyName: 'Home', role: 'owner'}],
  ['-1', {familyId: 'f1', familyName: 'Home', role: 'owner'}],
  ['f2', {familyId: 'f2', familyName: 'Cabin', role: 'member'}],
])('the opener named the family "%s"', (bizFamilyId, family) => {
  expect(currentFamily({...app, bizFamilyId})).toEqual(family)
})

test('thirty of a kind are the limit', () => {
  expect(hasRoomFor('scene', {sceneCount: 30, autoCount: 29})).toBe(false)
  expect(hasRoomFor('auto', {sceneCount: 30, autoCount: 29})).toBe(true)
})
