import type {ActionItem, ConditionItem} from '../../core/types'
import {getRowKey, toggleKey, withoutRows} from './editedRows'

type Row = ConditionItem | ActionItem

/**
 * State of edit mode: the edited lists, which replace the originals only if the user confirms, and the keys of the
 * selected rows.
 */
export interface EditModeState<L> {
  lists: L
  chosen: string[]
}

export type EditModeAction<Name> =
  | {type: 'choose'; key: string}
  | {type: 'deleteChosen'}
  /** Dispatched when a drag starts. Deselects all rows of that list. */
  | {type: 'dragStarted'; list: Name}
  | {type: 'reorder'; list: Name; items: Row[]}

export function editModeReducer<L extends object>({lists, chosen}: EditModeState<L>, action: EditModeAction<keyof L>) {
  const rowsOf = (list: keyof L) => lists[list] as Row[]
  switch (action.type) {
    case 'choose':
      return {lists, chosen: toggleKey(chosen, action.key)}
    case 'deleteChosen': {
      const left = (Object.keys(lists) as (keyof L)[]).map(list => [list, withoutRows(rowsOf(list), chosen)])
      return {lists: Object.fromEntries(left) as L, chosen: []}
    }
    case 'dragStarted': {
      const draggedListKeys = rowsOf(action.list).map(getRowKey)
      return {lists, chosen: chosen.filter(key => !draggedListKeys.includes(key))}
    }
    case 'reorder':
      return {lists: {...lists, [action.list]: action.items}, chosen}
  }
}
