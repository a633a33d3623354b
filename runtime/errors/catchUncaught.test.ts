import {afterEach, expect, test, vi} from 'vitest'
// The extension selects the native version. Without it, the import would resolve to the web version.
import {catchUncaught} from './catchUncaught.ts'

afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

test('replaces the native error handlers, whether or not the engine tracks rejections', () => {
  const setGlobalHandler = vi.fn()
  const enablePromiseRejectionTracker = vi.fn()
  const hooks = {onError: vi.fn(), onRejection: vi.fn()}
  vi.spyOn(console, 'error').mockReturnValue()
  vi.stubGlobal('ErrorUtils', {setGlobalHandler})
  catchUncaught(hooks)
  vi.stubGlobal('HermesInternal', {enablePromiseRejectionTracker})
  catchUncaught(hooks)

  setGlobalHandler.mock.lastCall?.[0]('crash')
  enablePromiseRejectionTracker.mock.lastCall?.[0].onUnhandled(1, 'late')
  expect(hooks.onError).toHaveBeenCalledExactlyOnceWith('crash')
  expect(hooks.onRejection).toHaveBeenCalledExactlyOnceWith('late')
})
