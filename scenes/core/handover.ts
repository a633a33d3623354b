import {uuid2} from '@app/runtime/uuid2'
import {storage} from './storage'
import type {ActionItem, ConditionItem} from './types'

const slots = {
  condition: ['selectedConditionIndex', 'conditionList'],
  action: ['selectedActionIndex', 'actionList'],
  scope: ['selectedScopeIndex', 'statusConditionList'],
} as const

type Items = {condition: ConditionItem; action: ActionItem; scope: ConditionItem}
export type Slot = keyof Items

/** Before a sub-screen opens: remembers which item it edits (-1: a new one) and the list as it is now. */
export async function openSlot<S extends Slot>(slot: S, index: number, list: readonly Items[S][]): Promise<void> {
  const [indexKey, listKey] = slots[slot]
  await Promise.all([storage.save(indexKey, index), storage.save(listKey, list)])
}

/** When its answer arrives: the remembered list with the answer in its place. The same answer twice changes nothing more. */
export async function fillSlot<S extends Slot>(slot: S, answer: Items[S]): Promise<Items[S][]> {
  const [indexKey, listKey] = slots[slot]
  const {[indexKey]: index, [listKey]: stored} = await storage.multiGet([indexKey, listKey])
  const list = Array.isArray(stored) ? (stored as Items[S][]) : []
  if (typeof index !== 'number' || index < 0) return [...list, {...answer, renderKey: uuid2()}]
  return list.map((item, at) => (at === index ? {...item, ...answer} : item))
}
