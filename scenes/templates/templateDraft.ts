import {wholeWeek} from '../common/time/effectivePeriod'
import {ScheduleType} from '../common/time/scheduleType'
import {getToday, toStoredCron} from '../common/time/timingCron'
import {cronDayNames} from '../common/time/weekdays'
import type {EffectivePeriod} from '../core/types'
import {toggleDevice} from './deviceSelection'
import type {PurchaseDevice, TemplateDevice, TypeGroup} from './templateGroups'
import {TemplateType} from './templateTypes'

/** Settings of the template other than its devices. */
interface TemplateSettings {
  /** Whether a manual scene appears on the host app's homepage. */
  showHomePage: boolean
  /** Schedule of an automation whose template has a schedule condition. */
  condTiming: {cron: string}
  /** Period during which an automation without a schedule may run. */
  effectiveTime: EffectivePeriod
}

export interface TemplateDraft extends TemplateSettings {
  conditions: TypeGroup[]
  actions: TypeGroup[]
  edited: boolean
}

/** Changes to the draft. `groupType` tells in which group a device was tapped, as it can be in several. */
export type TemplateDraftAction =
  | {type: 'loaded'; conditions: TypeGroup[]; actions: TypeGroup[]}
  | {type: 'suggested'; conditionDevices: PurchaseDevice[]; actionDevices: PurchaseDevice[]}
  | {type: 'actionDeviceToggled'; groupType: number; device: TemplateDevice}
  | {type: 'conditionDeviceChosen'; groupType: number; device: TemplateDevice}
  | {type: 'set'; settings: Partial<TemplateSettings>}

/** Templates whose scene appears on the homepage by default. */
const homepageTypes: readonly number[] = [TemplateType.Arm, TemplateType.Disarm]
/** Templates that start in the morning by default. All others with a schedule start in the evening. */
const morningTypes: readonly number[] = [TemplateType.DisablePrivacyMode, TemplateType.ScheduledArm]

export function createTemplateDraft(recommendSceneType: number): TemplateDraft {
  const startHour = morningTypes.includes(recommendSceneType) ? 9 : 20
  return {
    conditions: [],
    actions: [],
    edited: false,
    showHomePage: homepageTypes.includes(recommendSceneType),
    condTiming: {cron: buildDailyCron(startHour)},
    effectiveTime: wholeWeek,
  }
}

function buildDailyCron(hour: number): string {
  const timeType = ScheduleType.Weekly
  return toStoredCron({timeType, dateList: getToday(), weekList: [...cronDayNames], timeList: [hour, 0]})
}

export function templateDraftReducer(draft: TemplateDraft, action: TemplateDraftAction): TemplateDraft {
  switch (action.type) {
    case 'loaded':
      return {...draft, conditions: action.conditions, actions: action.actions}
    case 'suggested':
      return {
        ...draft,
        conditions: setPurchaseDevices(draft.conditions, action.conditionDevices, 'conditionType'),
        actions: setPurchaseDevices(draft.actions, action.actionDevices, 'actionType'),
      }
    case 'actionDeviceToggled':
      return {
        ...draft,
        edited: true,
        actions: draft.actions.map(group =>
          group.type === action.groupType ? toggleDevice(group, action.device) : group,
        ),
      }
    case 'conditionDeviceChosen':
      return {
        ...draft,
        edited: true,
        conditions: draft.conditions.map(group =>
          group.type === action.groupType ? {...group, selectedDevices: [action.device]} : group,
        ),
      }
    case 'set':
      return {...draft, ...action.settings, edited: true}
  }
}

/** Adds the models to buy to the groups of their types. */
const setPurchaseDevices = (
  groups: TypeGroup[],
  models: PurchaseDevice[],
  typeField: 'conditionType' | 'actionType',
): TypeGroup[] =>
  groups.map(group => ({
    ...group,
    purchaseDevices: models.filter(model => String(model[typeField]) === String(group.type)),
  }))
