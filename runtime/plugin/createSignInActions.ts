import {createBridge} from '../bridge/hostBridge'
import {onHostEvent, parseHostPayload} from '../bridge/hostEvents'
import {settings} from '../edition/settings'
import {reportError} from '../errors/reportError'
import {sendErrorLog} from '../errors/sendErrorLog'
import {session} from '../session'
import type {SignInActions} from './requireSignIn'
import type {HostProps, PluginDeclaration} from './types'

const postNative = createBridge({style: 'uri'})

/** Whether a user was signed in at the last refresh of the session. */
export const hasSignedInUser = (): boolean => session.username !== '' && session.username !== settings.anonymousName

/** Returns the sign-in actions for a plug-in that only signed-in users may open. */
export function createSignInActions(
  {moduleKey, bundle}: PluginDeclaration,
  {component, props}: {component: string; props: HostProps},
): SignInActions {
  return {
    async isSignedIn() {
      await session.refresh({userOptional: true})
      return hasSignedInUser()
    },
    openSignInPage() {
      postNative('common/pushLogin').catch(reportError)
    },
    onResume(listener) {
      return onHostEvent('SBRNContainerOnStateChange', payload => {
        const {state} = parseHostPayload(payload)
        if (state === 'SBRNContainerStateChangeEventOnResume') listener()
      })
    },
    report(message) {
      const context = JSON.stringify({moduleKey, moduleName: component, extendParam: props.extendParam || props.ext})
      void sendErrorLog({
        error_module_rn: moduleKey,
        error_message: `Auth gateway: ${message}${context}`,
        rn_info: {version: bundle.version},
      })
    },
  }
}
