import {useContainer} from '../containers'
import {planTracking} from './planTracking'

/** The records that name where the user came from, for a view: each container was opened from a place of its own. */
export const usePlanTracking = () => planTracking(useContainer())
