import {reportError} from '@app/runtime/errors/reportError'
import {uuid2} from '@app/runtime/utils/uuid2'
import {useRef} from 'react'
import {storage} from '../../core/storage'
import type {ActionItem, ConditionItem} from '../../core/types'
import {keyOf} from './editedRows'

type Item = ConditionItem | ActionItem

/** Where other containers find which item of a list is being changed (-1: a new one); the list is kept under its own name. */
const indexKeys = {
  conditionList: 'selectedConditionIndex',
  actionList: 'selectedActionIndex',
  statusConditionList: 'selectedScopeIndex',
} as const
type EditedList = keyof typeof indexKeys

/** A row that another screen works on. It has its key before it is there, so that a second answer finds it. */
export interface OpenRow {
  key: string
  isNew: boolean
}

/** An item from another screen: it changes the row with its key, or is a new one. */
export interface Answer<L extends EditedList> {
  type: 'answered'
  list: L
  item: Item
  isNew: boolean
}

export type OpenRows<L extends EditedList> = ReturnType<typeof useOpenRows<L>>

/** Knows which rows other screens work on, and takes their answers into the draft as it is by then. */
export function useOpenRows<L extends EditedList>(dispatch: (answer: Answer<L>) => void) {
  const rows = useRef<{[list in EditedList]?: OpenRow}>({})
  return {
    /** The next answer for the list is for this item; without one it is a new row. */
    async begin(list: L, shown: readonly Item[], item?: Item): Promise<OpenRow> {
      const row = {key: item ? keyOf(item) : uuid2(), isNew: !item}
      rows.current[list] = row
      const index = item ? shown.indexOf(item) : -1
      // This container doesn't read it: the list may change before the answer comes.
      await Promise.all([storage.save(indexKeys[list], index), storage.save(list, shown)]).catch(reportError)
      return row
    },
    /** The row that an answer is for. What was built for a device says it itself: another row may be open by now. */
    rowOf(list: L, answer?: Item): OpenRow | undefined {
      const open = rows.current[list]
      return answer?.renderKey && answer.renderKey !== open?.key ? {key: answer.renderKey, isNew: false} : open
    },
    answer(list: L, row: OpenRow, item: Item) {
      // When an action starts is set beside it: an answer must not take that back.
      const {delay: _, ...fields} = item as ActionItem
      const delay = list === 'actionList' && row.isNew && {delay: {minute: 0, second: 0}}
      dispatch({type: 'answered', list, item: {...fields, ...delay, renderKey: row.key} as Item, isNew: row.isNew})
      row.isNew = false
    },
  }
}
