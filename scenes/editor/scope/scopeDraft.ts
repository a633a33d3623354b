import type {ConditionItem, MatchType} from '../../core/types'
import {type EditedListsAction, type EditModeState, editedListsReducer} from '../rows/editedLists'

type List = {statusConditionList: ConditionItem[]}

/** Draft of an automation's status conditions. */
export interface ScopeDraft extends List {
  statusMatchType: MatchType
  /** Whether there are unsaved changes. */
  edited: boolean
  /** State of edit mode, undefined outside of it. */
  editModeState?: EditModeState<List> | undefined
}

export type ScopeDraftAction = {type: 'matchTypeChanged'; statusMatchType: MatchType} | EditedListsAction<keyof List>

export function scopeDraftReducer(draft: ScopeDraft, action: ScopeDraftAction): ScopeDraft {
  if (action.type === 'matchTypeChanged') return {...draft, statusMatchType: action.statusMatchType, edited: true}

  const {statusConditionList, edited, editModeState} = draft
  const state = {lists: {statusConditionList}, edited, editModeState}
  const next = editedListsReducer<List>(state, action)
  if (next === state) return draft
  return {...draft, ...next.lists, edited: next.edited, editModeState: next.editModeState}
}
