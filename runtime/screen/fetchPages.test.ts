import {expect, test} from 'vitest'
import {fetchPages} from './fetchPages'

type Page = {hasMore?: boolean; next?: string} | undefined

test.each<[string, Record<string, Page>, string[]]>([
  ['stops when there are no more pages', {'': {hasMore: true, next: 'a'}, a: {hasMore: false, next: 'b'}}, ['', 'a']],
  ['stops at an empty cursor', {'': {hasMore: true, next: ''}}, ['']],
  ['stops at a repeated cursor', {'': {hasMore: true, next: 'a'}, a: {hasMore: true, next: 'a'}}, ['', 'a']],
  [
    'stops when the cursors form a cycle',
    {'': {hasMore: true, next: 'a'}, a: {hasMore: true, next: 'b'}, b: {hasMore: true, next: 'a'}},
    ['', 'a', 'b'],
  ],
  ['treats an undefined response as the last page', {'': undefined}, ['']],
])('%s', async (_case, pages, expected) => {
  const asked: string[] = []
  const read: Page[] = []
  await fetchPages(
    async cursor => {
      asked.push(cursor)
      return pages[cursor]
    },
    page => page.hasMore && page.next,
    page => read.push(page),
  )
  expect(asked).toEqual(expected)
  expect(read).toHaveLength(expected.length)
})

test("stops at a repeated cursor that isn't a string", async () => {
  let asked = 0
  await fetchPages(
    async () => ++asked,
    () => (asked < 9 ? ({no: 'text'} as never) : ''),
    () => {},
  )
  expect(asked).toBe(2)
})
