import {reportError} from '@app/runtime/errors/reportError'
import {uuid2} from '@app/runtime/uuid2'
import {type Dispatch, useRef} from 'react'
import {openSlot} from '../../core/handover'
import type {ActionItem, ConditionItem} from '../../core/types'
import {keyOf} from '../rows/editedRows'
import type {DraftAction, ListName, Lists} from './draft'

type Item = ConditionItem | ActionItem

/** A row that another screen works on. It has its key before it is there, so that a second answer finds it. */
export interface OpenRow {
  key: string
  isNew: boolean
}

export type OpenRows = ReturnType<typeof useOpenRows>

/** Knows which rows other screens work on, and takes their answers into the draft as it is by then. */
export function useOpenRows(dispatch: Dispatch<DraftAction>) {
  const rows = useRef<{[L in ListName]?: OpenRow}>({})
  return {
    /** The next answer for the list is for this item; without one it is a new row. */
    async begin(list: ListName, lists: Lists, item?: Item): Promise<OpenRow> {
      const row = {key: item ? keyOf(item) : uuid2(), isNew: !item}
      rows.current[list] = row
      // For other containers. This one doesn't read it: the list may change before the answer comes.
      const stored =
        list === 'conditionList'
          ? openSlot('condition', lists.conditionList.indexOf(item as ConditionItem), lists.conditionList)
          : openSlot('action', lists.actionList.indexOf(item as ActionItem), lists.actionList)
      await stored.catch(reportError)
      return row
    },
    openRow: (list: ListName): OpenRow | undefined => rows.current[list],
    answer(list: ListName, row: OpenRow, item: Item) {
      const delay = list === 'actionList' && row.isNew && {delay: {minute: 0, second: 0}}
      dispatch({type: 'answered', list, item: {...item, ...delay, renderKey: row.key}, isNew: row.isNew})
      row.isNew = false
    },
  }
}
