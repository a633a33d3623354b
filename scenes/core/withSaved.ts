import {sameId} from '@app/runtime/read/sameId'
import {readScene} from './readScene'
import type {SceneInfo} from './types'

/** Returns the scenes with one of them updated to its saved version, which may come from another container. */
export const withSaved = (scenes: readonly SceneInfo[], saved: Partial<SceneInfo>): SceneInfo[] =>
  scenes.map(scene =>
    scene.smartType === saved.smartType && sameId(scene.id, saved.id) ? readScene({...scene, ...saved}) : scene,
  )
