import type {ActionItem, ConditionItem, Delay, EffectivePeriod, Id, SceneInfo} from '../../core/types'
import {keyOf, withAnswer, withoutRows} from '../rows/editedRows'
import {type EditMode, type EditModeAction, editModeReducer} from '../rows/editMode'
import type {Answer} from '../rows/useOpenRows'
import {withoutProperty} from './withoutProperty'

export type Lists = Pick<SceneInfo, 'conditionList' | 'actionList'>
export type ListName = keyof Lists

/** A scene while it is being edited. */
export type Draft = SceneInfo & {
  /** Neither shown nor saved while the scene has a schedule. */
  effectiveTime: EffectivePeriod
  /** Whether there are unsaved changes. */
  edited: boolean
  /** Rearranged lists and selected rows. Undefined outside edit mode. */
  rearranged?: EditMode<Lists> | undefined
}

type Field = 'name' | 'picture' | 'showHomepage' | 'matchType' | 'statusMatchType' | 'statusConditionList'

export type DraftAction =
  | {type: 'changed'; fields: Partial<Pick<Draft, Field | 'effectiveTime'>>}
  | Answer<ListName>
  | {type: 'loaded'; detail: Partial<SceneInfo>}
  /** `sent` is the draft as it was saved. */
  | {type: 'saved'; id: Id; sent: Draft}
  | {type: 'delayed'; key: string; delay: Delay}
  | {type: 'removed'; list: ListName; key: string}
  | {type: 'rearrange' | 'keep' | 'drop'}
  /** The actions below only apply in edit mode. */
  | EditModeAction<ListName>
  | {type: 'removeProperty'; key: string; property: string; channelId?: string | undefined}

export const hasSchedule = ({conditionList}: Pick<Lists, 'conditionList'>): boolean =>
  conditionList.some(item => item.entityType === 'TIMING')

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
        rearranged: rearranged && {
          ...rearranged,
          lists: {...rearranged.lists, ...answered(rearranged.lists, action)},
        },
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
      return {...draft, rearranged: {lists: {conditionList, actionList}, chosen: []}}
    case 'drop':
      return {...draft, rearranged: undefined}
    case 'keep':
      return rearranged ? edit(draft, {...rearranged.lists, rearranged: undefined}) : draft
    case 'removeProperty': {
      if (!rearranged) return draft
      const {lists} = rearranged
      const left = lists.actionList.flatMap(item =>
        keyOf(item) === action.key ? withoutProperty(item, action.property, action.channelId) : item,
      )
      // A row is removed with its last property, so deselect it.
      const chosen = rearranged.chosen.filter(key => key !== action.key || left.some(item => keyOf(item) === key))
      return {...draft, rearranged: {chosen, lists: {...lists, actionList: left}}}
    }
    default:
      return rearranged ? {...draft, rearranged: editModeReducer(rearranged, action)} : draft
  }
}

/**
 * Whether the draft is still the one that was sent. A result from another screen may have changed it during the save.
 */
const isSame = (draft: Draft, sent: Draft) =>
  (Object.keys(draft) as (keyof Draft)[]).every(field => field === 'edited' || draft[field] === sent[field])

/** Applies a change made by the user and marks the draft as edited. */
const edit = (draft: Draft, fields: Partial<Draft>): Draft => ({...draft, ...fields, edited: true})

function answered(lists: Lists, {list, item, isNew}: Answer<ListName>): Partial<Lists> | undefined {
  const rows = withAnswer<ConditionItem | ActionItem>(lists[list], item, isNew)
  return rows && {[list]: rows}
}
