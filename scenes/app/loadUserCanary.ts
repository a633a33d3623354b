import {reportError} from '@app/runtime/errors/reportError'
import {dispatch} from '../core/appModel'
import {getUserCanary} from '../core/bridge'
import {getUserCanaryInfo} from '../core/services/homeServices'

/** Learns the user's canary groups: from the host, else from the server, which is asked a second time if need be. */
export async function loadUserCanary(): Promise<void> {
  try {
    const userCanaryV2 = await fromHostOrServer().catch(fromServer)
    dispatch.app.update({userCanaryV2})
  } catch (failure) {
    reportError(failure)
  }
}

const fromHostOrServer = async () => (await getUserCanary())?.newCanary || fromServer()
const fromServer = async () => (await getUserCanaryInfo())?.newCanary
