import {isMainland} from '@app/runtime/edition/edition'
import type {SceneInfo} from '../../core/types'
import {type Draft, hasSchedule} from './draft'

export interface Saver {
  familyId: string
  uuid?: string | undefined
  /** Name of the phone's time zone. */
  zone: string
}

/** A manual scene as the server is sent it. */
export const sceneBody = (draft: Draft, saver: Saver) => ({
  ...common(draft, saver),
  showHomepage: draft.showHomepage,
})

/** An automation as the server is sent it. */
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

/** What a save says itself, and what belongs to others: the list's name and place of a scene may have changed since. */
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

/** What else the server keeps with a scene goes back as it came. */
const unknownFields = (scene: SceneInfo): object =>
  Object.fromEntries(Object.entries(scene).filter(([field]) => !Object.hasOwn(known, field)))
