import {useContainer} from '../containers'
import {createPlanTracking} from './createPlanTracking'

/** Returns the functions that send analytics events with the entry point of the surrounding container. */
export const usePlanTracking = () => createPlanTracking(useContainer())
