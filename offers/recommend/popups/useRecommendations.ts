import {useRoot} from '@app/runtime/plugin/useRoot'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {useState} from 'react'
import {toCamera} from '../../shared/camera'
import {sendViewShown} from '../common/offerEvents'
import {openOffer} from '../common/openOffer'
import {getCurrentCameraParams} from '../core/currentCamera'
import {parsePopupContent} from './parsePopupContent'
import {parseRecommendations, type Recommendation} from './recommendations'

/** Returns the recommendations that the host passed to a view, and a function that opens one if it has a link. */
export function useRecommendations(position: 'ServiceListEntrance' | 'ServiceListCard') {
  const {params} = useRoot()
  const [recommendations] = useState(() => {
    const isSortedByWeight = position === 'ServiceListCard'
    return parseRecommendations(parsePopupContent(params), isSortedByWeight)
  })
  const [openedAt] = useState(Date.now)
  useOnMount(() => sendViewShown(position, params))
  return {
    recommendations,
    open({link}: Recommendation) {
      // The view stays open when the host switches to another camera, so use the current one.
      const camera = toCamera(getCurrentCameraParams(params, openedAt))
      if (link.trim()) openOffer(link, `live_VasRecommend_${position}`, camera)
    },
  }
}
