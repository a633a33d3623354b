import {Toast} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {canAddScene, canEdit} from './screenFamily'
import type {SmartType} from './types'

/** Whether a role may create, change and delete scenes. If not, a toast says why. */
export function checkCanEdit(role: string | undefined): boolean {
  const isAllowed = canEdit(role)
  if (!isAllowed) Toast.info(t('smart_scene_member_edit_scene_tips'))
  return isAllowed
}

/** Whether a home can have another scene of this type. If not, a toast says why. */
export function checkCanAddScene(smartType: SmartType, counts?: {sceneCount?: number; autoCount?: number}): boolean {
  const isAllowed = canAddScene(smartType, counts)
  if (!isAllowed) Toast.info(t('smart_scene_over_limit'))
  return isAllowed
}
