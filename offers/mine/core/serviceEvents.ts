import {track} from '@app/runtime/track'
import {buildInfo} from './buildInfo'

const bundleFields = {rn_version: buildInfo.version, rn_name: buildInfo.name}

interface Load {
  /** Milliseconds since the host began to open the view, or NaN if that time is unknown. */
  recommend_load: number
  rnView_load: number
  request_load: number
  type: 'cache' | 'network' | 'error'
  errorMessage?: string
}

/**
 * Reports how long loading the services took, unless the start time is unknown. This event isn't a newer version of
 * `sendServiceListRender`, which reports something else.
 */
export function sendNewServiceListRender({errorMessage = '', ...load}: Load): void {
  const isMeasured = load.recommend_load > 0
  if (!isMeasured) return
  track({
    event_id: 'v_recommend_load',
    timestamp: Date.now(),
    ...load,
    position: 'AddServiceRecommendFromMy',
    viewType: 'rn',
    errorMessage,
    ...bundleFields,
  })
}

/** Reports which kinds of services a fetched list contains. */
export const sendServiceListRender = (serviceTypeList: string[]): void =>
  track({
    event_id: 'v_my_VasRecommend',
    timestamp: Date.now(),
    v_service_type_list: serviceTypeList,
    ...bundleFields,
  })
