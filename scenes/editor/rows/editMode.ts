import type {ActionItem, ConditionItem} from '../../core/types'
import {keyOf, toggled, withoutRows} from './editedRows'

type Row = ConditionItem | ActionItem

/** What the lists will be if edit mode is kept, and the keys of the chosen rows. */
export interface EditMode<L> {
  lists: L
  chosen: string[]
}

export type EditModeAction<Name> =
  | {type: 'choose'; key: string}
  | {type: 'deleteChosen'}
  /** A drag starts: nothing in its list stays chosen. */
  | {type: 'lifted'; list: Name}
  | {type: 'reorder'; list: Name; items: Row[]}

export function editModeReducer<L extends object>({lists, chosen}: EditMode<L>, action: EditModeAction<keyof L>) {
  const rowsOf = (list: keyof L) => lists[list] as Row[]
  switch (action.type) {
    case 'choose':
      return {lists, chosen: toggled(chosen, action.key)}
    case 'deleteChosen': {
      const left = (Object.keys(lists) as (keyof L)[]).map(list => [list, withoutRows(rowsOf(list), chosen)])
      return {lists: Object.fromEntries(left) as L, chosen: []}
    }
    case 'lifted': {
      const lifted = rowsOf(action.list).map(keyOf)
      return {lists, chosen: chosen.filter(key => !lifted.includes(key))}
    }
    case 'reorder':
      return {lists: {...lists, [action.list]: action.items}, chosen}
  }
}
