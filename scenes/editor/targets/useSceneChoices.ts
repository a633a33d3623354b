import {useLoad} from '../../common/useLoad'
import {readApp} from '../../core/appModel'
import {currentFamily} from '../../core/currentFamily'
import {getSmartBaseList} from '../../core/services/sceneServices'

/** The family's manual scenes (1) or automations (2). */
export const useSceneChoices = (smartType: 1 | 2) =>
  useLoad(async () => {
    const reply = await getSmartBaseList({familyId: currentFamily(readApp()).familyId, smartType})
    return reply?.result ?? []
  })
