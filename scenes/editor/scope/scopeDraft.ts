import type {ConditionItem, MatchType} from '../../core/types'
import {withAnswer} from '../rows/editedRows'
import {type EditMode, type EditModeAction, editModeReducer} from '../rows/editMode'
import type {Answer} from '../rows/useOpenRows'

type List = {statusConditionList: ConditionItem[]}

/** Draft of an automation's status conditions. */
export interface ScopeDraft extends List {
  statusMatchType: MatchType
  /** Whether there are changes to return to the editor. */
  edited: boolean
  /** State of edit mode, undefined outside of it. */
  rearranged?: EditMode<List> | undefined
}

export type ScopeAction =
  | {type: 'matched'; statusMatchType: MatchType}
  | Answer<keyof List>
  | {type: 'rearrange' | 'keep' | 'drop'}
  /** Ignored outside of edit mode. */
  | EditModeAction<keyof List>

export function scopeReducer(draft: ScopeDraft, action: ScopeAction): ScopeDraft {
  const {statusConditionList, rearranged} = draft
  switch (action.type) {
    case 'matched':
      return {...draft, statusMatchType: action.statusMatchType, edited: true}
    case 'answered': {
      const take = (rows: ConditionItem[]) => withAnswer(rows, action.item as ConditionItem, action.isNew) ?? rows
      const list = take(statusConditionList)
      if (list === statusConditionList) return draft
      return {
        ...draft,
        statusConditionList: list,
        edited: true,
        rearranged: rearranged && {
          ...rearranged,
          lists: {statusConditionList: take(rearranged.lists.statusConditionList)},
        },
      }
    }
    case 'rearrange':
      return {...draft, rearranged: {lists: {statusConditionList}, chosen: []}}
    case 'drop':
      return {...draft, rearranged: undefined}
    case 'keep':
      return rearranged ? {...draft, ...rearranged.lists, edited: true, rearranged: undefined} : draft
    default:
      return rearranged ? {...draft, rearranged: editModeReducer(rearranged, action)} : draft
  }
}
