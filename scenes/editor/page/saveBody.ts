import {isMainland} from '@app/runtime/edition/edition'
import type {SceneInfo} from '../../core/types'
import {type Draft, hasSchedule} from './draft'

export interface Saver {
  familyId: string
  uuid?: string | undefined
  /** Name of the phone's time zone. */
  zone: string
}

/** Builds the request body for saving a manual scene. */
export const sceneBody = (draft: Draft, saver: Saver) => ({
  ...common(draft, saver),
  showHomepage: draft.showHomepage,
})

/** Builds the request body for saving an automation. */
export const automationBody = (draft: Draft, saver: Saver) => ({
  ...common(draft, saver),
  matchType: draft.matchType,
  statusMatchType: draft.statusMatchType,
  conditionList: draft.conditionList,
  statusConditionList: draft.statusConditionList,
  precondition: hasSchedule(draft)
    ? ('' as const)
    : {...(draft.precondition || {}), effectiveTime: draft.effectiveTime},
  ...(!isMainland() && {areaName: saver.zone}),
})

const common = (draft: Draft, {familyId, uuid}: Saver) => ({
  ...(draft.id !== undefined && unknownFields(draft)),
  familyId,
  uuid,
  name: draft.name,
  picture: draft.picture,
  actionList: draft.actionList,
})

/**
 * Fields that aren't copied from the loaded scene to the request. The request sets them itself or omits them, as the
 * scene's name and position in the list may have changed since.
 */
const known: Record<keyof Draft | 'uuid' | 'automationName' | 'sort', true> = {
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
  rearranged: true,
}

/** Returns the scene's other fields from the server, which are sent back unchanged. */
const unknownFields = (scene: SceneInfo): object =>
  Object.fromEntries(Object.entries(scene).filter(([field]) => !Object.hasOwn(known, field)))
