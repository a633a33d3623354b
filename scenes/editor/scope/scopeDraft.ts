import type {ConditionItem, MatchType} from '../../core/types'
import {toggled, withoutRows} from '../rows/editedRows'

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
  | {type: 'changed'; fields: Partial<Pick<ScopeDraft, 'statusMatchType' | 'statusConditionList'>>}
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
  if (action.type === 'changed') return {...draft, ...action.fields, edited: true}
  if (action.type === 'rearrange') return {...draft, rearranged: {rows: statusConditionList, chosen: []}}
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
