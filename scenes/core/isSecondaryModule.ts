import {isMainland} from '@app/runtime/edition/edition'
import {type AppState, readApp, useApp} from './appModel'

/** Whether scene screens open on the current navigation stack instead of in a new container. */
export const isSecondaryModule = (): boolean => isSecondary(readApp())

/**
 * Hook version of `isSecondaryModule`. Rerenders the component if the user's canary groups arrive after the first
 * render.
 */
export const useIsSecondaryModule = (): boolean => useApp(isSecondary)

const isSecondary = ({enterFrom, userCanaryV2}: AppState) =>
  isMainland() || enterFrom === 'Mine' || isInCanary(userCanaryV2, 'RivuzizIrezez')

/**
 * Whether the user is in a canary group. Searches the JSON text, because the host returns the groups as an array, an
 * object or the JSON string of either.
 */
const isInCanary = (groups: unknown, group: string) => JSON.stringify(groups ?? '').includes(group)
