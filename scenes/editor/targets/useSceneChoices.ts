import {useLoad} from '@app/runtime/screen/useLoad'
import {readApp} from '../../core/appModel'
import {getCurrentFamily} from '../../core/currentFamily'
import {parseRecords} from '../../core/parseRecord'
import {getSmartBaseList} from '../../core/services/sceneServices'

/** Loads the current home's manual scenes (1) or automations (2). */
export const useSceneChoices = (smartType: 1 | 2) =>
  useLoad({
    async load() {
      const reply = await getSmartBaseList({familyId: getCurrentFamily(readApp()).familyId, smartType})
      return parseRecords(reply?.result)
    },
  })
