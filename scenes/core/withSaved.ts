import {sameId} from '@app/runtime/read/sameId'
import {readScene} from './readScene'
import type {SceneInfo} from './types'

/** Scenes with one of them as it was saved, perhaps in another container. */
export const withSaved = (scenes: readonly SceneInfo[], saved: Partial<SceneInfo>): SceneInfo[] =>
  scenes.map(scene =>
    scene.smartType === saved.smartType && sameId(scene.id, saved.id) ? readScene({...scene, ...saved}) : scene,
  )
