import {isMainland} from '@app/runtime/edition/edition'
import {type AppState, readApp, useApp} from './appModel'

/** Whether scene screens open each other on their own stack, not in a new container of the host. */
export const isSecondaryModule = (): boolean => isSecondary(readApp())

/** The same for a view: the server may tell the user's groups when it has long been drawn. */
export const useSecondaryModule = (): boolean => useApp(isSecondary)

const isSecondary = ({enterFrom, userCanaryV2}: AppState) =>
  isMainland() || enterFrom === 'Mine' || isInCanary(userCanaryV2, 'RivuzizIrezez')

/** The host names the groups as a list, a record or a text of either. */
const isInCanary = (groups: unknown, group: string) => JSON.stringify(groups ?? '').includes(group)
