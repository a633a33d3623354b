import {useReturn} from '@app/runtime/screen/useReturn'
import type {FamilyData} from '../../common/scene/useFamilyData'
import {mergeSavedScene} from '../../core/mergeSavedScene'
import {useHomeMessages} from '../useHomeMessages'
import type {SceneLists} from './sceneLists'

/** Updates the lists when scenes are changed elsewhere. */
export function useSceneListUpdates({reload, refetch, change}: FamilyData<SceneLists>): void {
  // Refetch when the user returns, as the editor may have saved a scene without receiving the response.
  useReturn(() => void refetch())
  useHomeMessages({
    refreshList({quiet, saved}) {
      // Update the scene immediately. If the user reopened it before a slow response arrived, they would save the old
      // version again.
      if (saved)
        change(({sceneList, autoList}) => ({
          sceneList: mergeSavedScene(sceneList, saved),
          autoList: mergeSavedScene(autoList, saved),
        }))
      void (quiet ? refetch() : reload())
    },
  })
}
