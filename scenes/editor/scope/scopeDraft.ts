import type {ConditionItem, MatchType} from '../../core/types'
import {toggled, withAnswer, withoutRows} from '../rows/editedRows'
import type {Answer} from '../rows/useOpenRows'

/** The states that an automation depends on, while they are edited. */
export interface ScopeDraft {
  statusMatchType: MatchType
  statusConditionList: ConditionItem[]
  /** There are changes to hand back. */
  edited: boolean
  /** Edit mode: what the list will be if it is kept, and the keys of the chosen rows. */
  rearranged?: {rows: ConditionItem[]; chosen: string[]} | undefined
}

export type ScopeAction =
  | {type: 'matched'; statusMatchType: MatchType}
  | Answer<'statusConditionList'>
  | {type: 'rearrange' | 'keep' | 'drop'}
  /** The rest only in edit mode. A drag lets go of what was chosen. */
  | {type: 'deleteChosen' | 'lifted'}
  | {type: 'choose'; key: string}
  | {type: 'reorder'; rows: ConditionItem[]}

/** Whether leaving would lose anything. */
export const hasUnsaved = ({edited, rearranged, statusConditionList}: ScopeDraft): boolean =>
  edited || (rearranged !== undefined && rearranged.rows !== statusConditionList)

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
        rearranged: rearranged && {...rearranged, rows: take(rearranged.rows)},
      }
    }
    case 'rearrange':
      return {...draft, rearranged: {rows: statusConditionList, chosen: []}}
  }
  if (!rearranged) return draft

  const {rows, chosen} = rearranged
  switch (action.type) {
    case 'drop':
      return {...draft, rearranged: undefined}
    case 'keep':
      return {...draft, statusConditionList: rows, edited: true, rearranged: undefined}
    case 'choose':
      return {...draft, rearranged: {rows, chosen: toggled(chosen, action.key)}}
    case 'lifted':
      return {...draft, rearranged: {rows, chosen: []}}
    case 'reorder':
      return {...draft, rearranged: {rows: action.rows, chosen}}
    case 'deleteChosen':
      return {...draft, rearranged: {rows: withoutRows(rows, chosen), chosen: []}}
  }
}
