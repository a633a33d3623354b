import {edition, isMainland} from '@app/runtime/edition/edition'
import {getNativeHost} from './bridge'

/** Answers the showcase's requests: the host of the sign-in record; on the mainland one that suits the app's own. */
export async function calculateHost(host: string): Promise<string> {
  if (!isMainland()) return host
  const {release, functionTest, development} = edition.config.mainlandRequestHosts
  const own = String((await getNativeHost())?.host ?? '')
  if (own.includes('dvl-v2')) return development
  return own.includes('func-v2') ? functionTest : release
}
