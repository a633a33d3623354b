import {useRoot} from '@app/runtime/plugin/useRoot'
import {useEffect, useEffectEvent, useState} from 'react'
import {toCamera} from '../../shared/camera'
import {sendNewServiceListRender} from '../common/loadRecords'
import {openOffer} from '../common/openOffer'
import {cameraInView} from '../core/cameraInView'
import {type Material, readMaterials} from './materials'
import {popContent} from './popContent'

/**
 * Returns the recommendations that the host passed to a view, and a function that opens one. A blank link does nothing.
 */
export function useMaterials(position: 'ServiceListEntrance' | 'ServiceListCard') {
  const {params} = useRoot()
  const [materials] = useState(() => readMaterials(popContent(params), position === 'ServiceListCard'))
  const [openedAt] = useState(Date.now)
  const tell = useEffectEvent(() =>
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
  useEffect(() => tell(), [])
  return {
    materials,
    open({link}: Material) {
      // The view stays open when the host switches to another camera, so use the current one.
      const camera = toCamera(cameraInView(params, openedAt))
      if (link.trim()) openOffer(link, `live_VasRecommend_${position}`, camera)
    },
  }
}
