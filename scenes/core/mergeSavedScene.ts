import {isSameId} from '@app/runtime/parse/isSameId'
import {parseScene} from './parseScene'
import type {SceneInfo} from './types'

/**
 * Returns the scenes with one of them updated to its saved version. Parses that version, as it may come from another
 * container.
 */
export const mergeSavedScene = (scenes: readonly SceneInfo[], saved: Partial<SceneInfo>): SceneInfo[] =>
  scenes.map(scene =>
    scene.smartType === saved.smartType && isSameId(scene.id, saved.id) ? parseScene({...scene, ...saved}) : scene,
  )
