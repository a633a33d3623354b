import {expect, test} from 'vitest'
import {parseScene} from '../core/parseScene'
import {mergeSceneStates, mergeShortcuts, withFamilyName} from './shortcutStates'

test('finds the new state of a scene by its ID, whether that is a string or a number', () => {
  const scenes = [parseScene({id: 12, name: 'Good night'})]
  const states = [{sceneId: '12', exist: 1, invocationPhrase: 'Sleep well'}]
  expect(mergeSceneStates(scenes, states)).toMatchObject([{exist: 1, invocationPhrase: 'Sleep well'}])
})

test('keeps the state of a scene that is missing from the response', () => {
  const state = {exist: '1', invocationPhrase: 'Wake up'}
  const scenes = [{...parseScene({id: 13, name: 'Good morning'}), ...state}]
  expect(mergeSceneStates(scenes, [{sceneId: '99', exist: '0'}])).toMatchObject([state])
})

test('keeps the fields of a predefined shortcut that are missing from the response', () => {
  // The host spells "play all" like this.
  const known = {palyAll: {exist: '1', familyId: '1002', invocationPhrase: 'Play'}}
  const {palyAll} = mergeShortcuts(known, [{type: 'palyAll', invocationPhrase: 'Show me'}])
  expect(palyAll).toMatchObject({exist: '1', familyId: '1002', invocationPhrase: 'Show me'})
})

const shortcut = {exist: '1', familyId: '1002', ext: {familyName: 'Old name'}}

test('shows the current name of the home', () => {
  const families = [{familyId: '1002', name: 'Cabin', role: 'member'}]
  expect(withFamilyName(shortcut, families).ext.familyName).toBe('Cabin')
})

test('shows no name for a home that the user has left', () => {
  expect(withFamilyName(shortcut, []).ext.familyName).toBe('')
})
