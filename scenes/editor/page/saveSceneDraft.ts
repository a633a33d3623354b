import {isFlagSet} from '../../core/parseScene'
import {addAutomation, addSmartScene, updateAutomation, updateSmartScene} from '../../core/services/sceneServices'
import type {Id} from '../../core/types'
import {buildAutomationBody, buildSceneBody, type SaveContext} from './saveBody'
import type {SceneDraft} from './sceneDraft'

/** Saves a scene and returns its ID, or undefined if the server didn't accept it. */
export async function saveSceneDraft(draft: SceneDraft, context: SaveContext): Promise<Id | undefined> {
  const {id} = draft
  if (id === undefined) {
    const response = await create(draft, context)
    return response?.id || undefined
  }
  const response = await update(id, draft, context)
  const isAccepted = isFlagSet(response?.result)
  return isAccepted ? id : undefined
}

function create(draft: SceneDraft, context: SaveContext) {
  if (draft.smartType === 'scene') return addSmartScene(buildSceneBody(draft, context))
  return addAutomation(buildAutomationBody(draft, context))
}

function update(id: Id, draft: SceneDraft, context: SaveContext) {
  if (draft.smartType === 'scene') return updateSmartScene({id, ...buildSceneBody(draft, context)})
  return updateAutomation({id, ...buildAutomationBody(draft, context)})
}
