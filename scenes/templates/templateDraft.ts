import {wholeWeek} from '../common/time/effectivePeriod'
import {getToday, toStoredCron} from '../common/time/timingCron'
import {weekdays} from '../common/time/weekdays'
import type {EffectivePeriod} from '../core/types'
import {type PurchaseDevice, type TemplateDevice, type TypeGroup, toggleDevice} from './templateGroups'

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

export const createTemplateDraft = (recommendSceneType: number): TemplateDraft => ({
  conditions: [],
  actions: [],
  edited: false,
  showHomePage: [17, 18].includes(recommendSceneType),
  condTiming: {cron: buildDailyCron([13, 15].includes(recommendSceneType) ? 9 : 20)},
  effectiveTime: wholeWeek,
})

const buildDailyCron = (hour: number): string =>
  toStoredCron({timeType: 1, dateList: getToday(), weekList: weekdays.map(({cron}) => cron), timeList: [hour, 0]})

export function templateDraftReducer(draft: TemplateDraft, action: TemplateDraftAction): TemplateDraft {
  switch (action.type) {
    case 'loaded':
      return {...draft, conditions: action.conditions, actions: action.actions}
    case 'suggested':
      return {
        ...draft,
        conditions: suggest(draft.conditions, action.conditionDevices, ({conditionType}) => conditionType),
        actions: suggest(draft.actions, action.actionDevices, ({actionType}) => actionType),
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

const suggest = (
  groups: TypeGroup[],
  models: PurchaseDevice[],
  typeOf: (model: PurchaseDevice) => PurchaseDevice['actionType'],
): TypeGroup[] =>
  groups.map(group => ({
    ...group,
    purchaseDevices: models.filter(model => String(typeOf(model)) === String(group.type)),
  }))
