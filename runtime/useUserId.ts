import {useSyncExternalStore} from 'react'
import {onOtherUser, session} from './session'

/**
 * Returns the signed-in user's ID, as last reported by the host. Components use it to discard the previous user's data.
 */
export const useUserId = (): string => useSyncExternalStore(onOtherUser, () => session.userId)
