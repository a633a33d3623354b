import {useReturn} from '@app/runtime/screen/useReturn'
import type {FamilyReply} from '../../common/scene/useFamilyReply'
import {useSceneMessages} from '../../core/useSceneMessages'
import {withSaved} from '../../core/withSaved'
import type {SceneLists} from './sceneLists'

/** Updates the lists when scenes are changed elsewhere. */
export function useRenewedLists({reload, change}: FamilyReply<SceneLists>): void {
  // The editor may have saved a scene without receiving the response.
  useReturn(() => void reload({quiet: true}))
  useSceneMessages(
    {
      refreshList({quiet, saved}) {
        // Update the scene immediately. If the user reopened it before a slow response arrived, they would save the old
        // version again.
        if (saved)
          change(({sceneList, autoList}) => ({
            sceneList: withSaved(sceneList, saved),
            autoList: withSaved(autoList, saved),
          }))
        void reload({quiet})
      },
    },
    {wrapped: true},
  )
}
