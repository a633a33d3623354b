import {expect, test} from 'vitest'
import {canAddScene, getScreenFamily} from './screenFamily'

const app = {familyId: 'f1', familyName: 'Home', role: 'owner', bizFamilyId: '', bizFamilyName: 'Cabin', bizRole: ''}

test.each([
  ['', {familyId: 'f1', familyName: 'Home', role: 'owner'}],
  ['-1', {familyId: 'f1', familyName: 'Home', role: 'owner'}],
  ['f2', {familyId: 'f2', familyName: 'Cabin', role: 'member'}],
])('returns the home to use if `bizFamilyId` is "%s"', (bizFamilyId, family) => {
  expect(getScreenFamily({...app, bizFamilyId})).toEqual(family)
})

test('limits scenes and automations to 30 each', () => {
  expect(canAddScene('scene', {sceneCount: 30, autoCount: 29})).toBe(false)
  expect(canAddScene('auto', {sceneCount: 30, autoCount: 29})).toBe(true)
})
