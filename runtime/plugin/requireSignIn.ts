export interface SignInActions {
  /** Refreshes the session and checks whether a user is signed in. */
  isSignedIn(): Promise<boolean>
  openSignInPage(): void
  /** Calls the listener whenever a container returns to the front. */
  onResume(listener: () => void): {remove(): void}
  report(message: string): void
}

/** Number of roots waiting for the user to return from the sign-in page. */
let waiting = 0

/**
 * Resolves to whether a user is signed in, after opening the sign-in page if necessary. Stops waiting if the root is
 * closed.
 */
export async function requireSignIn(actions: SignInActions, closeSignal: AbortSignal): Promise<boolean> {
  if (await actions.isSignedIn()) return true
  if (closeSignal.aborted) return false
  actions.report('user not logged in. Context: ')
  // If a page of the host contains several views, only one of them opens the sign-in page.
  const isFirst = waiting === 0
  waiting += 1
  const back = waitForReturn(actions, closeSignal)
  if (isFirst) actions.openSignInPage()
  const cameBack = await back
  waiting -= 1
  if (!cameBack) return false
  const isSignedIn = await actions.isSignedIn()
  actions.report(`user login status after resume: ${isSignedIn}; `)
  return isSignedIn
}

const waitForReturn = ({onResume}: SignInActions, closeSignal: AbortSignal) =>
  new Promise<boolean>(resolve => {
    const end = (cameBack: boolean) => () => {
      listening.remove()
      resolve(cameBack)
    }
    const listening = onResume(end(true))
    closeSignal.addEventListener('abort', end(false), {once: true})
  })
