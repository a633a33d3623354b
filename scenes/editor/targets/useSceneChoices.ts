import {type Load, useLoad} from '@app/runtime/screen/useLoad'
import {parseRecords} from '../../core/parseRecord'
import {readScreenFamily} from '../../core/screenFamily'
import {getSmartBaseList} from '../../core/services/sceneServices'
import {toSmartTypeCode} from '../../core/toSmartTypeCode'
import type {Id, SmartType} from '../../core/types'

export interface SceneChoice {
  id: Id
  name: string
  picture?: string
}

/** Loads the current home's manual scenes or automations. */
export const useSceneChoices = (smartType: SmartType): Load<SceneChoice[]> =>
  useLoad({
    delaysFailure: true,
    async load() {
      const {familyId} = readScreenFamily()
      const response = await getSmartBaseList({familyId, smartType: toSmartTypeCode(smartType)})
      return parseRecords(response?.result)
    },
  })
