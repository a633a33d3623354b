import type {ConditionItem, MatchType} from '../../core/types'
import {mergeRowResult} from '../rows/editedRows'
import {type EditModeAction, type EditModeState, editModeReducer} from '../rows/editMode'
import type {RowResultAction} from '../rows/useEditedRows'

type List = {statusConditionList: ConditionItem[]}

/** Draft of an automation's status conditions. */
export interface ScopeDraft extends List {
  statusMatchType: MatchType
  /** Whether there are unsaved changes. */
  edited: boolean
  /** State of edit mode, undefined outside of it. */
  editModeState?: EditModeState<List> | undefined
}

export type ScopeDraftAction =
  | {type: 'matched'; statusMatchType: MatchType}
  | RowResultAction<keyof List>
  | {type: 'rearrange' | 'apply' | 'discard'}
  /** Ignored outside of edit mode. */
  | EditModeAction<keyof List>

export function scopeDraftReducer(draft: ScopeDraft, action: ScopeDraftAction): ScopeDraft {
  const {statusConditionList, editModeState} = draft
  switch (action.type) {
    case 'matched':
      return {...draft, statusMatchType: action.statusMatchType, edited: true}
    case 'answered': {
      const mergeResult = (rows: ConditionItem[]) =>
        mergeRowResult(rows, action.item as ConditionItem, action.isNew) ?? rows
      const list = mergeResult(statusConditionList)
      if (list === statusConditionList) return draft
      return {
        ...draft,
        statusConditionList: list,
        edited: true,
        editModeState: editModeState && {
          ...editModeState,
          lists: {statusConditionList: mergeResult(editModeState.lists.statusConditionList)},
        },
      }
    }
    case 'rearrange':
      return {...draft, editModeState: {lists: {statusConditionList}, chosen: []}}
    case 'discard':
      return {...draft, editModeState: undefined}
    case 'apply':
      return editModeState ? {...draft, ...editModeState.lists, edited: true, editModeState: undefined} : draft
    default:
      return editModeState ? {...draft, editModeState: editModeReducer(editModeState, action)} : draft
  }
}
