import {useSyncExternalStore} from 'react'
import {onUserChange, session} from './session'

/**
 * Returns the signed-in user's ID, as last reported by the host. Components use it to discard the previous user's data.
 */
export const useUserId = (): string => useSyncExternalStore(onUserChange, () => session.userId)
