import {afterEach, expect, test, vi} from 'vitest'
// The phone's own file, which the browser's would hide without the extension.
import {catchUncaught} from './catchUncaught.ts'

afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

test('on a phone the hooks take the place of the engine, whether or not it tracks rejections', () => {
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
