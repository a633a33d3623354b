import {afterEach, beforeEach, expect, test, vi} from 'vitest'
// The extension selects the native version. Without it, the import would resolve to the web version.
import {catchUncaught} from './catchUncaught.ts'

const setGlobalHandler = vi.fn()
const enablePromiseRejectionTracker = vi.fn()

beforeEach(() => {
  // Silence the handlers, which log everything during development.
  vi.spyOn(console, 'error').mockReturnValue()
  vi.stubGlobal('ErrorUtils', {setGlobalHandler})
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

test('passes on uncaught errors, even if the engine tracks no rejections', () => {
  const onError = vi.fn()
  catchUncaught({onError, onRejection() {}})
  setGlobalHandler.mock.lastCall?.[0]('crash')
  expect(onError).toHaveBeenCalledExactlyOnceWith('crash')
})

test('passes on unhandled rejections if the engine tracks them', () => {
  vi.stubGlobal('HermesInternal', {enablePromiseRejectionTracker})
  const onRejection = vi.fn()
  catchUncaught({onError() {}, onRejection})
  enablePromiseRejectionTracker.mock.lastCall?.[0].onUnhandled(1, 'late')
  expect(onRejection).toHaveBeenCalledExactlyOnceWith('late')
})
