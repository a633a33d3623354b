import {isMainland} from '@app/runtime/edition/edition'
import {type AppState, readApp, useApp} from './appModel'

const SECONDARY_MODULE_GROUP = 'RivuzizIrezez'

/**
 * Whether the plug-in is a page that the user has opened, instead of one of the host app's tabs. Its screens then open
 * on the current navigation stack instead of in new containers.
 */
export const isSecondaryModule = (): boolean => isSecondary(readApp())

/**
 * Hook version of `isSecondaryModule`. Rerenders the component if the user's canary groups arrive after the first
 * render.
 */
export const useIsSecondaryModule = (): boolean => useApp(isSecondary)

const isSecondary = ({enterFrom, userCanaryV2}: AppState) =>
  isMainland() || enterFrom === 'Mine' || isInCanary(userCanaryV2, SECONDARY_MODULE_GROUP)

/**
 * Whether the user is in a canary group. Searches the JSON text, because the host returns the groups as an array, an
 * object or the JSON string of either.
 */
const isInCanary = (groups: unknown, group: string) => JSON.stringify(groups ?? '').includes(group)
