import {expect, test} from 'vitest'
import {ONE_DAY, removeExpired, upsertEntry} from './cacheList'

/** In 1970, so that the entries have expired. */
const updateTime = 1
const list = [
  {key: 'a', updateTime, name: 'Old name', size: 5},
  {key: 'b', updateTime, name: 'Other entry', size: 6},
]

test('updates an entry in its place, and keeps fields that are undefined in the update', () => {
  const [updated, other] = upsertEntry(list, 'a', {name: 'New name', size: undefined})
  expect(updated).toEqual({key: 'a', updateTime: expect.any(Number), name: 'New name', size: 5})
  expect(other).toBe(list[1])
})

test('adds a new entry at the end', () => {
  const keys = upsertEntry(list, 'c', {name: 'New entry'}).map(({key}) => key)
  expect(keys).toEqual(['a', 'b', 'c'])
})

test('dates an updated entry, so that it counts as new', () => {
  expect(removeExpired(upsertEntry(list, 'a', {}), ONE_DAY)).toMatchObject([{key: 'a'}])
})

test.each([
  ['is too old', Date.now() - ONE_DAY - 1],
  ['is dated far in the future', Date.now() + 2 * ONE_DAY],
  ['has no date', undefined],
])('drops an entry that %s', (_case, updateTime) => {
  expect(removeExpired([{key: 'a', updateTime}], ONE_DAY)).toEqual([])
})
