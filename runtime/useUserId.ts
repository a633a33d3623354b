import {useSyncExternalStore} from 'react'
import {onOtherUser, session} from './session'

/** Who is signed in, as the host last said. What a view holds of one user is nothing to the next. */
export const useUserId = (): string => useSyncExternalStore(onOtherUser, () => session.userId)
