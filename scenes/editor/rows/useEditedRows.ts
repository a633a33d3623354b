import {reportError} from '@app/runtime/errors/reportError'
import {uuid2} from '@app/runtime/utils/uuid2'
import {useRef} from 'react'
import {saveEditorValues} from '../../core/editorStorage'
import type {ActionItem, ConditionItem} from '../../core/types'
import type {RowResultAction} from './editedLists'
import {getRowKey} from './editedRows'

type Item = ConditionItem | ActionItem

/**
 * Storage keys under which other containers find the index of the item being edited (-1 for a new one). The list itself
 * is stored under its own name.
 */
const indexKeys = {
  conditionList: 'selectedConditionIndex',
  actionList: 'selectedActionIndex',
  statusConditionList: 'selectedScopeIndex',
} as const
type ListName = keyof typeof indexKeys

/**
 * A row that is being edited on another screen. A new row gets its key before it's added to the list, so that a
 * repeated result updates it.
 */
export interface EditedRow {
  key: string
  isNew: boolean
}

export type EditedRows<L extends ListName> = ReturnType<typeof useEditedRows<L>>

/**
 * Tracks the rows that are being edited on other screens, and dispatches their results so that they apply to the latest
 * draft.
 */
export function useEditedRows<L extends ListName>(dispatch: (answer: RowResultAction<L>) => void) {
  /** The row of each list that was opened last. */
  const openRows = useRef<{[list in ListName]?: EditedRow}>({})
  return {
    /** Makes an item the target of the list's next result. Without an item, the result becomes a new row. */
    async begin(list: L, shown: readonly Item[], item?: Item): Promise<EditedRow> {
      const row = {key: item ? getRowKey(item) : uuid2(), isNew: !item}
      openRows.current[list] = row
      const index = item ? shown.indexOf(item) : -1
      // Stored for other containers. This one doesn't rely on it, because the list may change before the result
      // arrives.
      await saveEditorValues({[indexKeys[list]]: index, [list]: shown}).catch(reportError)
      return row
    },
    /**
     * Returns the row that a result belongs to. If the result has a row's key, that row is used, as another one may be
     * open by now.
     */
    getResultRow(list: L, answer?: Item): EditedRow | undefined {
      const openRow = openRows.current[list]
      if (!answer?.renderKey || answer.renderKey === openRow?.key) return openRow
      return {key: answer.renderKey, isNew: false}
    },
    /** Updates the row with the item that another screen returned, or adds the item if the row is new. */
    answer(list: L, row: EditedRow, item: Item) {
      // The delay is set in the list itself, so a result from another screen must not overwrite it.
      const {delay: _, ...fields} = item as ActionItem
      const isNewAction = list === 'actionList' && row.isNew
      const initialDelay = isNewAction ? {delay: {minute: 0, second: 0}} : {}
      const result = {...fields, ...initialDelay, renderKey: row.key} as Item
      dispatch({type: 'answered', list, item: result, isNew: row.isNew})
      // If the other screen sends another result, it updates the row that this one has added.
      row.isNew = false
    },
  }
}
