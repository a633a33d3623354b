import {reportError} from '@app/runtime/errors/reportError'
import {dispatch} from '../core/appModel'
import {getUserCanary} from '../core/bridge'
import {getUserCanaryInfo} from '../core/services/homeServices'

/** Fetches the user's canary groups from the host. If that fails or returns none, asks the server, up to twice. */
export async function loadUserCanary(): Promise<void> {
  try {
    const userCanaryV2 = await fetchFromHostOrServer().catch(fetchFromServer)
    dispatch.app.update({userCanaryV2})
  } catch (failure) {
    reportError(failure)
  }
}

const fetchFromHostOrServer = async () => (await getUserCanary())?.newCanary || fetchFromServer()
const fetchFromServer = async () => (await getUserCanaryInfo())?.newCanary
