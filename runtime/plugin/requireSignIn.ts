export interface SignInActions {
  /** Refreshes the session and checks whether a user is signed in. */
  isSignedIn(): Promise<boolean>
  openSignInPage(): void
  /** Calls the listener whenever a container returns to the front. */
  onResume(listener: () => void): {remove(): void}
  /** Writes a message to the error log, followed by the launch data as JSON. */
  report(message: string): void
}

/** Number of roots waiting for the user to return from the sign-in page. */
let waitingRoots = 0

/**
 * Resolves to whether a user is signed in, after opening the sign-in page if necessary. Stops waiting if the root is
 * closed.
 */
export async function requireSignIn(actions: SignInActions, closeSignal: AbortSignal): Promise<boolean> {
  if (await actions.isSignedIn()) return true
  if (closeSignal.aborted) return false
  actions.report('user not logged in. Context: ')
  // If a page of the host contains several views, only one of them opens the sign-in page.
  const isFirst = waitingRoots === 0
  waitingRoots += 1
  const userReturned = waitForReturn(actions, closeSignal)
  if (isFirst) actions.openSignInPage()
  const hasReturned = await userReturned
  waitingRoots -= 1
  if (!hasReturned) return false
  const isSignedIn = await actions.isSignedIn()
  actions.report(`user login status after resume: ${isSignedIn}; `)
  return isSignedIn
}

/** Resolves to true when the user has returned to a plug-in, or to false when the root is closed. */
const waitForReturn = ({onResume}: SignInActions, closeSignal: AbortSignal) =>
  new Promise<boolean>(resolve => {
    const subscription = onResume(() => end(true))
    closeSignal.addEventListener('abort', () => end(false), {once: true})

    function end(hasReturned: boolean) {
      subscription.remove()
      resolve(hasReturned)
    }
  })
