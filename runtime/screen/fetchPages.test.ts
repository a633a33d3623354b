import {expect, test} from 'vitest'
import {fetchPages} from './fetchPages'

interface Page {
  hasMore?: boolean
  next?: string
}

test.each<[string, Record<string, Page | undefined>, string[]]>([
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
  const fetched = await fetchPages<Page>({
    async fetchPage(cursor) {
      asked.push(cursor)
      return pages[cursor]
    },
    getNextCursor: page => page.hasMore && page.next,
  })
  expect(asked).toEqual(expected)
  expect(fetched).toEqual(expected.map(cursor => pages[cursor]).filter(Boolean))
})

test("stops at a repeated cursor that isn't a string", async () => {
  let asked = 0
  await fetchPages({
    fetchPage: async () => ++asked,
    getNextCursor: () => (asked < 9 ? ({no: 'text'} as never) : ''),
  })
  expect(asked).toBe(2)
})
