import {useContainer} from '../containers'
import {planTracking} from './planTracking'

/** Returns the analytics events of the surrounding container, which include its entry point. */
export const usePlanTracking = () => planTracking(useContainer())
