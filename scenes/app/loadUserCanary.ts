import {reportError} from '@app/runtime/errors/reportError'
import {dispatch} from '../core/appModel'
import {getUserCanary} from '../core/bridge'
import {getUserCanaryInfo} from '../core/services/homeServices'

/** Fetches the user's canary groups from the host, falling back to the server, with one retry if needed. */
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
