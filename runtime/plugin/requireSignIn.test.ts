import {beforeEach, expect, test, vi} from 'vitest'
import {requireSignIn, type SignInActions} from './requireSignIn'

let isSignedIn = false
const openSignInPage = vi.fn()
/** Views that wait for the user to return from the sign-in page. */
const waitingViews = new Set<() => void>()

const actions: SignInActions = {
  isSignedIn: async () => isSignedIn,
  openSignInPage,
  report() {},
  onResume(listener) {
    waitingViews.add(listener)
    return {remove: () => void waitingViews.delete(listener)}
  },
}
const openView = (closeSignal = new AbortController().signal) => requireSignIn(actions, closeSignal)

/** Returns from the sign-in page, once this many views are waiting for that. */
async function comeBack({waiting}: {waiting: number}) {
  await vi.waitFor(() => expect(waitingViews.size).toBe(waiting))
  for (const resume of waitingViews) resume()
}

beforeEach(() => {
  isSignedIn = false
  openSignInPage.mockClear()
})

test('opens no sign-in page if the user is signed in', async () => {
  isSignedIn = true
  expect(await openView()).toBe(true)
  expect(openSignInPage).not.toHaveBeenCalled()
})

test.each([
  ['accepts a user who has signed in on that page', true],
  ['refuses a user who comes back without signing in', false],
])('%s', async (_case, hasSignedIn) => {
  const isAccepted = openView()
  isSignedIn = hasSignedIn
  await comeBack({waiting: 1})
  expect(await isAccepted).toBe(hasSignedIn)
})

test('opens only one sign-in page for several views', async () => {
  const views = [openView(), openView()]
  await comeBack({waiting: 2})
  await Promise.all(views)
  expect(openSignInPage).toHaveBeenCalledTimes(1)
})

test('stops waiting when the view closes, and opens a new sign-in page for the next one', async () => {
  const closing = new AbortController()
  const closedView = openView(closing.signal)
  await vi.waitFor(() => expect(openSignInPage).toHaveBeenCalledTimes(1))
  closing.abort()
  expect(await closedView).toBe(false)

  const nextView = openView()
  await comeBack({waiting: 1})
  await nextView
  expect(openSignInPage).toHaveBeenCalledTimes(2)
})
