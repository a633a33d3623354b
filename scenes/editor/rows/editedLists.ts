import type {ActionItem, ConditionItem} from '../../core/types'
import {getRowKey, hasRow, mergeRowResult, toggleKey, withoutRows} from './editedRows'

type Row = ConditionItem | ActionItem

/** Lists of conditions or actions that the user is editing. */
export interface EditedLists<L> {
  lists: L
  /** Whether there are unsaved changes. */
  edited: boolean
  /** Undefined outside edit mode. */
  editModeState?: EditModeState<L> | undefined
}

/**
 * State of edit mode: the rearranged lists, which replace the originals only if the user confirms, and the keys of the
 * selected rows.
 */
export interface EditModeState<L> {
  lists: L
  chosen: string[]
}

export type EditedListsAction<Name> =
  | RowResultAction<Name>
  | {type: 'enterEditMode' | 'apply' | 'discard'}
  /** Ignored outside edit mode. */
  | EditModeAction<Name>

/** Action for an item returned by another screen. Updates the row with the same key, or adds a new row. */
export interface RowResultAction<Name> {
  type: 'resultReceived'
  list: Name
  item: Row
  isNew: boolean
}

type EditModeAction<Name> =
  | {type: 'choose'; key: string}
  | {type: 'deleteChosen'}
  /** Dispatched when a drag starts. Deselects all rows of that list. */
  | {type: 'dragStarted'; list: Name}
  | {type: 'reorder'; list: Name; items: Row[]}

/** Applies results from other screens, and the changes that the user makes in edit mode. */
export function editedListsReducer<L extends Record<keyof L, Row[]>>(
  state: EditedLists<L>,
  action: EditedListsAction<keyof L>,
): EditedLists<L> {
  const {lists, editModeState} = state
  switch (action.type) {
    case 'resultReceived': {
      const {list, item, isNew} = action
      const isDeleted = !isNew && !hasRow(lists[list], item)
      if (isDeleted) return state
      const mergeResult = (current: L): L => ({...current, [list]: mergeRowResult<Row>(current[list], item, isNew)})
      return {
        lists: mergeResult(lists),
        edited: true,
        editModeState: editModeState && {...editModeState, lists: mergeResult(editModeState.lists)},
      }
    }
    case 'enterEditMode':
      // Rows also dispatch this when a long press in edit mode starts a drag.
      return editModeState ? state : {...state, editModeState: {lists, chosen: []}}
    case 'discard':
      return {...state, editModeState: undefined}
    case 'apply':
      return editModeState ? {lists: editModeState.lists, edited: true, editModeState: undefined} : state
    default:
      return editModeState ? {...state, editModeState: editModeReducer(editModeState, action)} : state
  }
}

function editModeReducer<L extends Record<keyof L, Row[]>>(
  {lists, chosen}: EditModeState<L>,
  action: EditModeAction<keyof L>,
): EditModeState<L> {
  switch (action.type) {
    case 'choose':
      return {lists, chosen: toggleKey(chosen, action.key)}
    case 'deleteChosen': {
      const names = Object.keys(lists) as (keyof L)[]
      const remaining = names.map(name => [name, withoutRows<Row>(lists[name], chosen)])
      return {lists: Object.fromEntries(remaining) as L, chosen: []}
    }
    case 'dragStarted': {
      const draggedListKeys = lists[action.list].map(getRowKey)
      return {lists, chosen: chosen.filter(key => !draggedListKeys.includes(key))}
    }
    case 'reorder':
      return {lists: {...lists, [action.list]: action.items}, chosen}
  }
}
