import {Toast} from '@app/kits/scene/appKit'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {askForSettings} from '../common/scene/askForSettings'
import {addSceneToSiri} from '../core/bridge'
import {sceneModuleConfig} from '../core/config'
import {canEdit} from '../core/currentFamily'
import {openScreen} from '../core/openScreen'
import type {SceneNavigation} from '../core/routes'
import type {ShortcutScene} from './mergeStates'
import {sceneShortcut} from './shortcutRecords'

interface OfFamily {
  familyId: string
  /** Role of the user in the home. */
  role: string
}

/** Adds a scene to Siri. If the scene has no actions yet, offers to open its settings instead. */
export function addScene(navigation: SceneNavigation, scene: ShortcutScene, {familyId, role}: OfFamily): void {
  if (scene.actionList.length > 0) {
    addSceneToSiri(sceneShortcut(scene, familyId)).catch(reportError)
    return
  }
  const {exist, invocationPhrase, ...selectedSceneInfo} = scene
  askForSettings(() =>
    canEdit(role)
      ? openScreen(navigation, sceneModuleConfig.editScene, {familyId, selectedSceneInfo}, {container: true})
      : Toast.info(t('smart_scene_member_edit_scene_tips')),
  )
}
