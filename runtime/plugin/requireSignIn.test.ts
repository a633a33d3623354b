import {setTimeout as pause} from 'node:timers/promises'
import {expect, test, vi} from 'vitest'
import {requireSignIn} from './requireSignIn'

function fakeSignInActions(answers: boolean[]) {
  const listeners = new Set<() => void>()
  return {
    isSignedIn: async () => answers.shift() ?? false,
    openSignInPage: vi.fn(),
    report() {},
    onResume(listener: () => void) {
      listeners.add(listener)
      return {remove: () => void listeners.delete(listener)}
    },
    async comeBack() {
      await pause(1)
      for (const listener of listeners) listener()
    },
    listeners,
  }
}
const createSignal = () => new AbortController().signal

test.each([
  ['is signed in', [true], 0, true],
  ['signs in', [false, true], 1, true],
  ['comes back without signing in', [false, false], 1, false],
])('opens the sign-in page only if needed: a user who %s', async (_case, answers, asked, expected) => {
  const page = fakeSignInActions(answers)
  const passed = requireSignIn(page, createSignal())
  await page.comeBack()
  expect(await passed).toBe(expected)
  expect(page.openSignInPage).toHaveBeenCalledTimes(asked)
  expect(page.listeners.size).toBe(0)
})

test('opens one sign-in page for several views, and a new one after a view has closed', async () => {
  const page = fakeSignInActions([false, false, true, true])
  const both = [requireSignIn(page, createSignal()), requireSignIn(page, createSignal())]
  await page.comeBack()
  expect(await Promise.all(both)).toEqual([true, true])
  expect(page.openSignInPage).toHaveBeenCalledTimes(1)

  const closing = new AbortController()
  const closed = requireSignIn(page, closing.signal)
  await pause(1)
  closing.abort()
  expect(await closed).toBe(false)
  void requireSignIn(page, createSignal())
  await pause(1)
  expect(page.openSignInPage).toHaveBeenCalledTimes(3)
})
