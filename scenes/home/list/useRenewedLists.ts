import {useReturn} from '@app/runtime/screen/useReturn'
import type {FamilyReply} from '../../common/scene/useFamilyReply'
import {useSceneMessages} from '../../core/useSceneMessages'
import {withSaved} from '../../core/withSaved'
import type {SceneLists} from './sceneLists'

/** Has the lists follow what is done to scenes elsewhere. */
export function useRenewedLists({reload, change}: FamilyReply<SceneLists>): void {
  // The editor may have saved a scene without hearing of it.
  useReturn(() => void reload({quiet: true}))
  useSceneMessages(
    {
      refreshList({quiet, saved}) {
        // The answer may take long, and whoever opens the scene again meanwhile would save what it was.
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
