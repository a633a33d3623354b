import {isFlagSet} from '../../core/parseScene'
import {addAutomation, addSmartScene, updateAutomation, updateSmartScene} from '../../core/services/sceneServices'
import type {Id} from '../../core/types'
import {buildAutomationBody, buildSceneBody, type SaveContext} from './saveBody'
import type {SceneDraft} from './sceneDraft'

/** Saves a scene and returns its ID, or undefined if the server didn't accept it. */
export async function saveSceneDraft(draft: SceneDraft, context: SaveContext): Promise<Id | undefined> {
  const {id} = draft
  const isManual = draft.smartType === 'scene'
  if (id === undefined) {
    const reply = await (isManual
      ? addSmartScene(buildSceneBody(draft, context))
      : addAutomation(buildAutomationBody(draft, context)))
    return reply?.id || undefined
  }
  const reply = await (isManual
    ? updateSmartScene({id, ...buildSceneBody(draft, context)})
    : updateAutomation({id, ...buildAutomationBody(draft, context)}))
  return isFlagSet(reply?.result) ? id : undefined
}
