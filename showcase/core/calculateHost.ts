import {edition, isMainland} from '@app/runtime/edition/edition'
import {getNativeHost} from './bridge'

/**
 * Returns the server for the showcase's requests. In the international edition, it is `host`. In the mainland edition,
 * it depends on the host app's environment (development, test or release).
 */
export async function calculateHost(host: string): Promise<string> {
  if (!isMainland()) return host
  const {release, functionTest, development} = edition.config.mainlandRequestHosts
  const response = await getNativeHost()
  const appHost = String(response?.host ?? '')
  if (appHost.includes('dvl-v2')) return development
  return appHost.includes('func-v2') ? functionTest : release
}
