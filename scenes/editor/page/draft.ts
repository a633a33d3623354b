import {wholeWeek} from '../../common/effectivePeriod'
import type {ActionItem, ConditionItem, Delay, EffectivePeriod, Id, SceneInfo} from '../../core/types'
import {keyOf, toggled, withAnswer, withoutRows} from '../rows/editedRows'
import type {Answer} from '../rows/useOpenRows'
import {withoutProperty} from './withoutProperty'

export type Lists = Pick<SceneInfo, 'conditionList' | 'actionList'>
export type ListName = keyof Lists

/** A scene while it is being edited. */
export type Draft = SceneInfo & {
  effectiveTime: EffectivePeriod
  /** There are changes to save. */
  edited: boolean
  /** Edit mode: what the lists will be if it is kept, and the keys of the chosen rows. */
  rearranged?: (Lists & {chosen: string[]}) | undefined
}

type Field = 'name' | 'picture' | 'showHomepage' | 'matchType' | 'statusMatchType' | 'statusConditionList'

export type DraftAction =
  | {type: 'changed'; fields: Partial<Pick<Draft, Field | 'effectiveTime'>>}
  | Answer<ListName>
  | {type: 'loaded'; detail: Partial<SceneInfo>}
  /** `sent`: what was saved. */
  | {type: 'saved'; id: Id; sent: Draft}
  | {type: 'delayed'; key: string; delay: Delay}
  | {type: 'removed'; list: ListName; key: string}
  | {type: 'rearrange' | 'keep' | 'drop'}
  | RearrangeAction

/** Only in edit mode. */
type RearrangeAction =
  | {type: 'choose'; key: string}
  | {type: 'deleteChosen'}
  /** A drag starts: nothing in its list stays chosen. */
  | {type: 'lifted'; list: ListName}
  | {type: 'reorder'; list: ListName; items: (ConditionItem | ActionItem)[]}
  | {type: 'removeProperty'; key: string; property: string; channelId?: string | undefined}

export const hasSchedule = ({conditionList}: Pick<Lists, 'conditionList'>): boolean =>
  conditionList.some(item => item.entityType === 'TIMING')

/** Whether leaving would lose anything. */
export const hasUnsaved = ({edited, rearranged, conditionList, actionList}: Draft): boolean =>
  edited ||
  (rearranged !== undefined && (rearranged.conditionList !== conditionList || rearranged.actionList !== actionList))

export function draftReducer(draft: Draft, action: DraftAction): Draft {
  const {rearranged, conditionList, actionList} = draft
  switch (action.type) {
    case 'changed':
      return edit(draft, action.fields)
    case 'answered': {
      const fields = answered(draft, action)
      if (!fields) return draft
      return edit(draft, {
        ...fields,
        ...(rearranged && {rearranged: {...rearranged, ...answered(rearranged, action)}}),
      })
    }
    case 'loaded':
      return {...draft, ...action.detail}
    case 'saved':
      return {...draft, id: action.id, edited: !isSame(draft, action.sent)}
    case 'delayed':
      return edit(draft, {
        actionList: actionList.map(item => (keyOf(item) === action.key ? {...item, delay: action.delay} : item)),
      })
    case 'removed':
      return edit(draft, {[action.list]: withoutRows<ConditionItem | ActionItem>(draft[action.list], [action.key])})
    case 'rearrange':
      return {...draft, rearranged: {conditionList, actionList, chosen: []}}
    case 'drop':
      return {...draft, rearranged: undefined}
    case 'keep':
      return rearranged ? edit(draft, {...pick(rearranged), rearranged: undefined}) : draft
    default:
      return rearranged ? {...draft, rearranged: {...rearranged, ...rearrange(rearranged, action)}} : draft
  }
}

const pick = ({conditionList, actionList}: Lists): Lists => ({conditionList, actionList})

/** An answer may have come while the draft was on its way. */
const isSame = (draft: Draft, sent: Draft) =>
  (Object.keys(draft) as (keyof Draft)[]).every(field => field === 'edited' || draft[field] === sent[field])

/** Every change of the user's passes here. An automation with a schedule has no period of its own. */
function edit(draft: Draft, fields: Partial<Draft>): Draft {
  const next = {...draft, ...fields, edited: true}
  return hasSchedule(next) ? {...next, effectiveTime: wholeWeek} : next
}

function answered(lists: Lists, {list, item, isNew}: Answer<ListName>): Partial<Lists> | undefined {
  const rows = withAnswer<ConditionItem | ActionItem>(lists[list], item, isNew)
  return rows && {[list]: rows}
}

function rearrange({conditionList, actionList, chosen}: Lists & {chosen: string[]}, action: RearrangeAction) {
  switch (action.type) {
    case 'choose':
      return {chosen: toggled(chosen, action.key)}
    case 'deleteChosen':
      return {
        conditionList: withoutRows(conditionList, chosen),
        actionList: withoutRows(actionList, chosen),
        chosen: [],
      }
    case 'lifted': {
      const rows: (ConditionItem | ActionItem)[] = action.list === 'actionList' ? actionList : conditionList
      const lifted = rows.map(keyOf)
      return {chosen: chosen.filter(key => !lifted.includes(key))}
    }
    case 'reorder':
      return {[action.list]: action.items}
    case 'removeProperty':
      return {
        actionList: actionList.flatMap(item =>
          keyOf(item) === action.key ? withoutProperty(item, action.property, action.channelId) : item,
        ),
      }
  }
}
