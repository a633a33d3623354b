import {useStore} from '../../core/appModel'

/** Maximum number of selected lenses until the offers have loaded. */
const DEFAULT_LENS_LIMIT = 10

/** Returns the maximum number of lenses that the user can select to buy a plan for. */
export const useLensLimit = (): number => useStore(({dataCache}) => dataCache.limitMaxChannelNum) ?? DEFAULT_LENS_LIMIT
