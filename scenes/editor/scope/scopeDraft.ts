import type {ConditionItem, MatchType} from '../../core/types'
import {type EditedLists, type EditedListsAction, editedListsReducer} from '../rows/editedLists'

type Lists = {statusConditionList: ConditionItem[]}

/** Draft of an automation's status conditions. */
export interface ScopeDraft extends EditedLists<Lists> {
  statusMatchType: MatchType
}

export type ScopeDraftAction = {type: 'matchTypeChanged'; statusMatchType: MatchType} | EditedListsAction<keyof Lists>

export function scopeDraftReducer(draft: ScopeDraft, action: ScopeDraftAction): ScopeDraft {
  if (action.type === 'matchTypeChanged') return {...draft, statusMatchType: action.statusMatchType, edited: true}
  const next = editedListsReducer<Lists>(draft, action)
  return next === draft ? draft : {...draft, ...next}
}
