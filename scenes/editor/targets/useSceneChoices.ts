import {useLoad} from '@app/runtime/screen/useLoad'
import {parseRecords} from '../../core/parseRecord'
import {readScreenFamily} from '../../core/screenFamily'
import {getSmartBaseList} from '../../core/services/sceneServices'

/** Loads the current home's manual scenes (1) or automations (2). */
export const useSceneChoices = (smartType: 1 | 2) =>
  useLoad({
    async load() {
      const reply = await getSmartBaseList({familyId: readScreenFamily().familyId, smartType})
      return parseRecords(reply?.result)
    },
  })
