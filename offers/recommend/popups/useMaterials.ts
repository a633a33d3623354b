import {useRoot} from '@app/runtime/plugin/useRoot'
import {useEffect, useEffectEvent, useState} from 'react'
import {toCamera} from '../../shared/camera'
import {sendNewServiceListRender} from '../common/loadRecords'
import {openOffer} from '../common/openOffer'
import {cameraInView} from '../core/cameraInView'
import {type Material, readMaterials} from './materials'
import {popContent} from './popContent'

/** What the app gave a view to recommend, and how it is opened. A blank link leads nowhere. */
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
      // The view stays when the app turns to another camera.
      const camera = toCamera(cameraInView(params, openedAt))
      if (link.trim()) openOffer(link, `live_VasRecommend_${position}`, camera)
    },
  }
}
