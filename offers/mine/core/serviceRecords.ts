import {track} from '@app/runtime/track'
import {buildInfo} from './buildInfo'

const about = {rn_version: buildInfo.version, rn_name: buildInfo.name}

interface Load {
  /** Since the host began to open the view, in milliseconds. */
  recommend_load: number
  rnView_load: number
  request_load: number
  type: 'cache' | 'network' | 'error'
  errorMessage?: string
}

/** How long it took until services were shown. Without a start time there is nothing to tell. */
export function sendNewServiceListRender({errorMessage = '', ...load}: Load): void {
  if (!(load.recommend_load > 0)) return
  track({
    event_id: 'v_recommend_load',
    timestamp: Date.now(),
    ...load,
    position: 'AddServiceRecommendFromMy',
    viewType: 'rn',
    errorMessage,
    ...about,
  })
}

/** Which kinds of service a fresh list holds. */
export const sendServiceListRender = (serviceTypeList: string[]): void =>
  track({
    event_id: 'v_my_VasRecommend',
    timestamp: Date.now(),
    v_service_type_list: serviceTypeList,
    ...about,
  })
