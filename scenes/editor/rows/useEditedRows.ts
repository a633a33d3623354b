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

export type EditedRows<L extends ListName> = ReturnType<typeof useEditedRows<L>>

/**
 * Connects rows with the screens that edit them: `startEditing` remembers the row before its screen opens, and
 * `applyResult` dispatches the result, which then applies to the latest draft.
 */
export function useEditedRows<L extends ListName>(dispatch: (result: RowResultAction<L>) => void) {
  /** Key of the row that was opened last, for each list. */
  const openKeys = useRef<{[list in ListName]?: string}>({})
  /** Keys of new rows. A row isn't in its list until its first result arrives. */
  const newKeys = useRef(new Set<string>())
  return {
    /**
     * Makes an item the target of the list's next result. Without an item, the result becomes a new row. Returns the
     * row's key.
     */
    async startEditing(list: L, shown: readonly Item[], item?: Item): Promise<string> {
      const key = item ? getRowKey(item) : uuid2()
      if (!item) newKeys.current.add(key)
      openKeys.current[list] = key
      const index = item ? shown.indexOf(item) : -1
      // Stored for other containers. This one doesn't rely on it, because the list may change before the result
      // arrives.
      await saveEditorValues({[indexKeys[list]]: index, [list]: shown}).catch(reportError)
      return key
    },
    /** Returns the key of the row that was opened last, or undefined if none was. */
    getOpenKey: (list: L): string | undefined => openKeys.current[list],
    /**
     * Updates the row that an item from another screen belongs to: the one with the item's key or, if it has none, the
     * one that was opened last. Returns whether this added a new row. Messages without an item are ignored.
     */
    applyResult(list: L, item: Item | undefined): boolean {
      const key = item?.renderKey || openKeys.current[list]
      if (!item || key === undefined) return false
      // The delay is set in the list itself, so a result from another screen must not overwrite it.
      const {delay: _, ...fields} = item as ActionItem
      // Deleted here, so that a repeated result updates the row that the first one has added.
      const isNew = newKeys.current.delete(key)
      const initialDelay = isNew && list === 'actionList' ? {delay: {minute: 0, second: 0}} : {}
      const result = {...fields, ...initialDelay, renderKey: key} as Item
      dispatch({type: 'resultReceived', list, item: result, isNew})
      return isNew
    },
  }
}
