import {reportError} from '@app/runtime/errors/reportError'
import {showEmptySceneDialog} from '../common/scene/showEmptySceneDialog'
import {addSceneToSiri} from '../core/bridge'
import {checkCanEdit} from '../core/checkCanEdit'
import {sceneModuleConfig} from '../core/config'
import {openScreen} from '../core/openScreen'
import type {SceneNavigation} from '../core/routes'
import type {SceneInfo} from '../core/types'
import {buildSceneShortcut} from './buildShortcut'
import type {ShortcutScene} from './shortcutStates'

interface FamilyMembership {
  familyId: string
  /** Role of the user in the home. */
  role: string
}

/** Adds a scene to Siri. If the scene has no actions yet, offers to open its settings instead. */
export function addSceneShortcut(
  navigation: SceneNavigation,
  scene: ShortcutScene,
  {familyId, role}: FamilyMembership,
): void {
  if (scene.actionList.length > 0) {
    addSceneToSiri(buildSceneShortcut(scene, familyId)).catch(reportError)
    return
  }
  showEmptySceneDialog(() => {
    if (!checkCanEdit(role)) return
    const selectedSceneInfo = removeShortcutState(scene)
    openScreen(navigation, sceneModuleConfig.editScene, {familyId, selectedSceneInfo}, {container: true})
  })
}

function removeShortcutState({exist, invocationPhrase, ...scene}: ShortcutScene): SceneInfo {
  return scene
}
