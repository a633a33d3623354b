import {useRoot} from '@app/runtime/plugin/useRoot'
import {useEffect, useEffectEvent, useState} from 'react'
import {toCamera} from '../../shared/camera'
import {sendNewServiceListRender} from '../common/offerEvents'
import {openOffer} from '../common/openOffer'
import {getCurrentCameraParams} from '../core/currentCamera'
import {parsePopupContent} from './parsePopupContent'
import {parseRecommendations, type Recommendation} from './recommendations'

/** Returns the recommendations that the host passed to a view, and a function that opens one if it has a link. */
export function useRecommendations(position: 'ServiceListEntrance' | 'ServiceListCard') {
  const {params} = useRoot()
  const [recommendations] = useState(() =>
    parseRecommendations(parsePopupContent(params), position === 'ServiceListCard'),
  )
  const [openedAt] = useState(Date.now)
  const reportView = useEffectEvent(() =>
    sendNewServiceListRender({
      recommend_load: 1,
      rnView_load: 0,
      request_load: 0,
      position,
      type: 'default',
      serviceList: [],
      camera: params,
    }),
  )
  useEffect(() => reportView(), [])
  return {
    recommendations,
    open({link}: Recommendation) {
      // The view stays open when the host switches to another camera, so use the current one.
      const camera = toCamera(getCurrentCameraParams(params, openedAt))
      if (link.trim()) openOffer(link, `live_VasRecommend_${position}`, camera)
    },
  }
}
