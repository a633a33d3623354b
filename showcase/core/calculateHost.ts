import {edition, isMainland} from '@app/runtime/edition/edition'
import {getNativeHost} from './bridge'

/**
 * Returns the server that the showcase's requests go to: the one in the sign-in record or, in the mainland edition, the
 * one for the host app's environment (development, test or release).
 */
export async function calculateHost(host: string): Promise<string> {
  if (!isMainland()) return host
  const {release, functionTest, development} = edition.config.mainlandRequestHosts
  const own = String((await getNativeHost())?.host ?? '')
  if (own.includes('dvl-v2')) return development
  return own.includes('func-v2') ? functionTest : release
}
