/*
 * Checks how a screen's home is chosen between the launch parameters and the current home, and how
 * the scene limit applies to each type.
 */
import {describe, expect, test} from 'vitest'
import {canAddScene, getScreenFamily} from './screenFamily'

describe('the home that a screen is for', () => {
  const currentHome = {familyId: 'home', familyName: 'Home', role: 'owner'}
  const app = {...currentHome, bizFamilyId: 'cabin', bizFamilyName: 'Cabin', bizRole: 'admin'}

  test('is the one in the launch parameters', () => {
    expect(getScreenFamily(app)).toEqual({familyId: 'cabin', familyName: 'Cabin', role: 'admin'})
  })

  // The whole current home is expected: the `biz` name and role are still set here and mustn't
  // leak into the result.
  test.each(['', '-1'])('is the current one if the launch parameters contain the ID "%s"', bizFamilyId => {
    expect(getScreenFamily({...app, bizFamilyId})).toEqual(currentHome)
  })

  // The current home's role is "owner", which mustn't carry over to the launch home.
  test("has the user as a member if the launch parameters don't contain a role", () => {
    expect(getScreenFamily({...app, bizRole: ''}).role).toBe('member')
  })
})

// With 29 scenes a 30th still fits, even when the other type is full.
test.each([
  ['manual scenes', {smartType: 'scene', full: {sceneCount: 30}, notFull: {sceneCount: 29, autoCount: 30}}],
  ['automations', {smartType: 'auto', full: {autoCount: 30}, notFull: {sceneCount: 30, autoCount: 29}}],
] as const)('limits %s to 30, not counting the other type', (_case, {smartType, full, notFull}) => {
  expect(canAddScene(smartType, full)).toBe(false)
  expect(canAddScene(smartType, notFull)).toBe(true)
})
