import type {SmartType} from '../core/types'
import type {TemplateDraft} from './templateDraft'
import {HomeAction, SCHEDULE_TYPE, type TypeGroup} from './templateGroups'
import {TemplateType} from './templateTypes'

export interface TemplateRef {
  smartType: SmartType
  recommendSceneType: number
  familyId: string
}

/** Home mode actions of the templates that have one, by `recommendSceneType`. */
const homeActions: Record<SmartType, Record<number, number | undefined>> = {
  scene: {
    [TemplateType.InternationalArm]: HomeAction.Away,
    [TemplateType.InternationalDisarm]: HomeAction.Disarmed,
  },
  auto: {
    [TemplateType.InternationalScheduledArm]: HomeAction.Away,
    [TemplateType.InternationalScheduledDisarm]: HomeAction.Disarmed,
  },
}

/** Returns the type of the action by which a template sets the home mode, if it does. */
export const getHomeAction = ({smartType, recommendSceneType}: TemplateRef): number | undefined =>
  homeActions[smartType][recommendSceneType]

/** Whether an automation starts on a schedule. */
export const hasSchedule = ({conditions}: TemplateDraft): boolean => conditions.some(({type}) => type === SCHEDULE_TYPE)

/** Whether to show the effective period. An automation that runs on a schedule doesn't need one. */
export const shouldShowPeriod = (draft: TemplateDraft): boolean =>
  draft.conditions.length > 0 && draft.actions.length > 0 && !hasSchedule(draft)

/**
 * Whether the scene can be created. Unless it sets the home mode, the user must have edited the template, because the
 * server's preselection alone isn't enough.
 */
export function canBuild(template: TemplateRef, draft: TemplateDraft): boolean {
  if (getHomeAction(template) !== undefined) return true
  const canStart = template.smartType === 'scene' || hasSchedule(draft) || isAnySelected(draft.conditions)
  return draft.edited && isAnySelected(draft.actions) && canStart
}

const isAnySelected = (groups: TypeGroup[]) => groups.some(({selectedDevices}) => selectedDevices.length > 0)
