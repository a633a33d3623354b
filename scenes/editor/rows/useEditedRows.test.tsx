import {mockHost} from '@app/workbench/test/mockHost'
import {renderHook} from '@testing-library/react'
import {beforeEach, expect, test} from 'vitest'
import {storage} from '../../core/storage'
import type {ActionItem} from '../../core/types'
import type {RowResultAction} from './editedLists'
import {useEditedRows} from './useEditedRows'

beforeEach(() => void mockHost())

const action = (entityId: string, more = {}) =>
  ({entityType: 'DEVICE', entityId, properties: {}, ...more}) as ActionItem
const list = [action('1', {renderKey: 'a'}), action('2', {renderKey: 'b', delay: {minute: 1, second: 0}})]

function renderEditedRows() {
  const answers: RowResultAction<'actionList'>[] = []
  const {result} = renderHook(() => useEditedRows<'actionList'>(answer => answers.push(answer)))
  const take = (item: ActionItem) => {
    const row = result.current.getResultRow('actionList', item)
    if (row) result.current.answer('actionList', row, item)
  }
  return {answers, take, begin: (item?: ActionItem) => result.current.begin('actionList', list, item)}
}

test('stores the list and the index of the open row for other containers', async () => {
  const {begin} = renderEditedRows()
  const stored = () => storage.multiGet(['selectedActionIndex', 'actionList'])
  await begin(list[1])
  expect(await stored()).toEqual({selectedActionIndex: 1, actionList: list})
  await begin()
  expect(await stored()).toMatchObject({selectedActionIndex: -1})
})

test('updates the row that a result was built from, even if another row is open by now, and keeps its delay', async () => {
  const {begin, take, answers} = renderEditedRows()
  await begin(list[1])
  await begin(list[0])
  take({...list[1], properties: {on: ''}} as ActionItem)
  expect(answers).toEqual([
    {type: 'answered', list: 'actionList', isNew: false, item: action('2', {renderKey: 'b', properties: {on: ''}})},
  ])
})

test('creates a new row without a delay and applies a repeated result to the same row', async () => {
  const {begin, take, answers} = renderEditedRows()
  await begin()
  take(action('9'))
  take(action('9'))
  const [first, second] = answers
  expect(first).toMatchObject({isNew: true, item: {entityId: '9', delay: {minute: 0, second: 0}}})
  expect(second).toMatchObject({isNew: false, item: {renderKey: first?.item.renderKey}})
})
