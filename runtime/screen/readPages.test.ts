import {expect, test} from 'vitest'
import {readPages} from './readPages'

type Page = {hasMore?: boolean; next?: string} | undefined

test.each<[string, Record<string, Page>, string[]]>([
  ['until there are no more', {'': {hasMore: true, next: 'a'}, a: {hasMore: false, next: 'b'}}, ['', 'a']],
  ['an empty cursor ends it', {'': {hasMore: true, next: ''}}, ['']],
  ['a repeated cursor ends it', {'': {hasMore: true, next: 'a'}, a: {hasMore: true, next: 'a'}}, ['', 'a']],
  [
    'a circle of cursors ends it',
    {'': {hasMore: true, next: 'a'}, a: {hasMore: true, next: 'b'}, b: {hasMore: true, next: 'a'}},
    ['', 'a', 'b'],
  ],
  ['no answer is an empty page', {'': undefined}, ['']],
])('%s', async (_case, pages, expected) => {
  const asked: string[] = []
  const read: Page[] = []
  await readPages(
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

test('a cursor that is no text leads in no circle', async () => {
  let asked = 0
  await readPages(
    async () => ++asked,
    () => (asked < 9 ? ({no: 'text'} as never) : ''),
    () => {},
  )
  expect(asked).toBe(2)
})
