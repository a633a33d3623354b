import {wholeWeek} from '../common/time/effectivePeriod'
import {today, writeSchedule} from '../common/time/timingCron'
import {weekdays} from '../common/time/weekdays'
import type {EffectivePeriod} from '../core/types'
import {type PurchaseDevice, type TemplateDevice, type TypeGroup, toggleDevice} from './templateGroups'

/** Settings of the template other than its devices. */
interface TemplateSettings {
  /** Whether a manual scene appears on the home page. */
  showHomePage: boolean
  /** Schedule of an automation whose template has a schedule condition. */
  condTiming: {cron: string}
  /** Period during which any other automation may run. */
  effectiveTime: EffectivePeriod
}

export interface TemplateDraft extends TemplateSettings {
  conditions: TypeGroup[]
  actions: TypeGroup[]
  edited: boolean
}

/** `part` is the type of the group for which the device is selected. */
export type TemplateAction =
  | {type: 'loaded'; conditions: TypeGroup[]; actions: TypeGroup[]}
  | {type: 'suggested'; conditionDevices: PurchaseDevice[]; actionDevices: PurchaseDevice[]}
  | {type: 'actionDeviceToggled'; part: number; device: TemplateDevice}
  | {type: 'conditionDeviceChosen'; part: number; device: TemplateDevice}
  | {type: 'set'; settings: Partial<TemplateSettings>}

export const newTemplateDraft = (recommendSceneType: number): TemplateDraft => ({
  conditions: [],
  actions: [],
  edited: false,
  showHomePage: [17, 18].includes(recommendSceneType),
  condTiming: {cron: dailyCron([13, 15].includes(recommendSceneType) ? 9 : 20)},
  effectiveTime: wholeWeek,
})

const dailyCron = (hour: number): string =>
  writeSchedule({timeType: 1, dateList: today(), weekList: weekdays.map(({cron}) => cron), timeList: [hour, 0]})

export function templateReducer(draft: TemplateDraft, action: TemplateAction): TemplateDraft {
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
        actions: draft.actions.map(group => (group.type === action.part ? toggleDevice(group, action.device) : group)),
      }
    case 'conditionDeviceChosen':
      return {
        ...draft,
        edited: true,
        conditions: draft.conditions.map(group =>
          group.type === action.part ? {...group, selectedDevices: [action.device]} : group,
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
