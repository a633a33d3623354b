import {reportError} from '@app/runtime/errors/reportError'
import {dispatch} from '../core/appModel'
import {getUserCanary} from '../core/bridge'
import {getUserCanaryInfo} from '../core/services/homeServices'

/** Loads the user's canary groups into the store. */
export async function loadUserCanary(): Promise<void> {
  try {
    // Ask the server if the host fails, and once more if the server itself has failed.
    const userCanaryV2 = await fetchFromHostOrServer().catch(fetchFromServer)
    dispatch.app.update({userCanaryV2})
  } catch (failure) {
    reportError(failure)
  }
}

async function fetchFromHostOrServer(): Promise<unknown> {
  const response = await getUserCanary()
  return response?.newCanary || fetchFromServer()
}

async function fetchFromServer(): Promise<unknown> {
  const response = await getUserCanaryInfo()
  return response?.newCanary
}
