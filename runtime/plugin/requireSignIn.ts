import {createBridge} from '../bridge/hostBridge'
import {onHostEvent, parseHostPayload} from '../bridge/hostEvents'
import {settings} from '../edition/settings'
import {reportError} from '../errors/reportError'
import {sendErrorLog} from '../errors/sendErrorLog'
import {session} from '../session'
import type {Launch, PluginDeclaration} from './types'

type Plugin = Pick<PluginDeclaration, 'moduleKey' | 'bundle'>
type OpenedComponent = Pick<Launch, 'component' | 'props'>

const postNative = createBridge({style: 'uri'})

/** Number of roots waiting for the user to return from the sign-in page. */
let waitingRoots = 0

/**
 * Resolves to whether a user is signed in, after opening the sign-in page if necessary. Stops waiting if the root is
 * closed.
 */
export async function requireSignIn(
  plugin: Plugin,
  opened: OpenedComponent,
  closeSignal: AbortSignal,
): Promise<boolean> {
  if (await refreshSignIn()) return true
  if (closeSignal.aborted) return false
  report('user not logged in. Context: ', plugin, opened)
  // If a page of the host contains several views, only one of them opens the sign-in page.
  const isFirst = waitingRoots === 0
  waitingRoots += 1
  const userReturned = waitForReturn(closeSignal)
  if (isFirst) postNative('common/pushLogin').catch(reportError)
  const hasReturned = await userReturned
  waitingRoots -= 1
  if (!hasReturned) return false
  const isSignedIn = await refreshSignIn()
  report(`user login status after resume: ${isSignedIn}; `, plugin, opened)
  return isSignedIn
}

async function refreshSignIn(): Promise<boolean> {
  await session.refresh({userOptional: true})
  return hasSignedInUser()
}

/** Whether a user was signed in at the last refresh of the session. */
export const hasSignedInUser = (): boolean => session.username !== '' && session.username !== settings.anonymousName

/** Writes a message to the error log, followed by the launch data as JSON. */
function report(message: string, {moduleKey, bundle}: Plugin, {component, props}: OpenedComponent): void {
  const context = JSON.stringify({moduleKey, moduleName: component, extendParam: props.extendParam || props.ext})
  void sendErrorLog({
    error_module_rn: moduleKey,
    error_message: `Auth gateway: ${message}${context}`,
    rn_info: {version: bundle.version},
  })
}

/** Resolves to true when any container has returned to the front, or to false when the root is closed. */
const waitForReturn = (closeSignal: AbortSignal) =>
  new Promise<boolean>(resolve => {
    const subscription = onHostEvent('SBRNContainerOnStateChange', payload => {
      const {state} = parseHostPayload(payload)
      if (state === 'SBRNContainerStateChangeEventOnResume') end(true)
    })
    closeSignal.addEventListener('abort', () => end(false), {once: true})

    function end(hasReturned: boolean) {
      subscription.remove()
      resolve(hasReturned)
    }
  })
