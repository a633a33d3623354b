import {isMainland} from '@app/runtime/edition/edition'
import type {SceneInfo} from '../../core/types'
import {hasSchedule, type SceneDraft} from './sceneDraft'

export interface SaveContext {
  familyId: string
  uuid?: string | undefined
  /** Name of the phone's time zone. */
  zone: string
}

/** Builds the request body for saving a manual scene. */
export const buildSceneBody = (draft: SceneDraft, context: SaveContext) => ({
  ...buildCommonFields(draft, context),
  showHomepage: draft.showHomepage,
})

/** Builds the request body for saving an automation. */
export const buildAutomationBody = (draft: SceneDraft, context: SaveContext) => ({
  ...buildCommonFields(draft, context),
  matchType: draft.matchType,
  statusMatchType: draft.statusMatchType,
  conditionList: draft.conditionList,
  statusConditionList: draft.statusConditionList,
  precondition: buildPrecondition(draft),
  ...(!isMainland() && {areaName: context.zone}),
})

function buildPrecondition(draft: SceneDraft): SceneInfo['precondition'] {
  if (hasSchedule(draft)) return ''
  const savedPrecondition = draft.precondition || {}
  return {...savedPrecondition, effectiveTime: draft.effectiveTime}
}

function buildCommonFields(draft: SceneDraft, {familyId, uuid}: SaveContext) {
  const unknownFields = draft.id === undefined ? {} : getUnknownFields(draft)
  return {
    ...unknownFields,
    familyId,
    uuid,
    name: draft.name,
    picture: draft.picture,
    actionList: draft.actionList,
  }
}

/**
 * Fields that aren't copied from the loaded scene, as their old values could undo changes made elsewhere since. The
 * functions above add those that the request needs. A new field of the draft must be added here, or it doesn't compile.
 */
const excludedFields: Record<keyof SceneDraft | 'uuid' | 'automationName' | 'sort', true> = {
  uuid: true,
  automationName: true,
  sort: true,
  id: true,
  familyId: true,
  name: true,
  picture: true,
  smartType: true,
  enable: true,
  showHomepage: true,
  sceneStatus: true,
  homeType: true,
  matchType: true,
  statusMatchType: true,
  conditionList: true,
  statusConditionList: true,
  actionList: true,
  precondition: true,
  areaName: true,
  effectiveTime: true,
  edited: true,
  editModeState: true,
}

/** Returns the scene's other fields from the server, which are sent back unchanged. */
const getUnknownFields = (scene: SceneInfo): object =>
  Object.fromEntries(Object.entries(scene).filter(([field]) => !Object.hasOwn(excludedFields, field)))
