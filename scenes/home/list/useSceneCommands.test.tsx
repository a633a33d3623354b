import {renderHook} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {dispatch} from '../../core/appModel'
import {parseScene} from '../../core/parseScene'
import {useSceneCommands} from './useSceneCommands'

const createList = () => ({setLoading: vi.fn(), change: vi.fn(), verifyChange: vi.fn(), edit: vi.fn()})

// Stable handlers keep unchanged rows of the list from re-rendering.
test('keeps the handlers stable across renders, but calls the latest callbacks of the list', () => {
  // Only owners and admins can edit scenes.
  dispatch.app.update({role: 'owner'})
  const options = {undoDelayMs: 0, toastIfNothingToRun: false}
  const firstList = createList()
  const {result, rerender} = renderHook(list => useSceneCommands(list, options), {initialProps: firstList})
  const firstHandlers = result.current
  const latestList = createList()
  rerender(latestList)
  expect(result.current).toBe(firstHandlers)

  firstHandlers.onPressConfig(parseScene({id: 1, name: 'Good night', smartType: 'scene'}))
  expect(firstList.edit).not.toHaveBeenCalled()
  expect(latestList.edit).toHaveBeenCalledOnce()
})
