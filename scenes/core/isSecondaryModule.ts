import {isMainland} from '@app/runtime/edition/edition'
import {readApp} from './appModel'

/** Whether scene screens open each other on their own stack, not in a new container of the host. */
export function isSecondaryModule(): boolean {
  const {enterFrom, userCanaryV2} = readApp()
  return isMainland() || enterFrom === 'Mine' || isInCanary(userCanaryV2, 'RivuzizIrezez')
}

/** The host names the groups as a list, a record or a text of either. */
const isInCanary = (groups: unknown, group: string) => JSON.stringify(groups ?? '').includes(group)
