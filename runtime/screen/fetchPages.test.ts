import {expect, test, vi} from 'vitest'
import {fetchPages} from './fetchPages'

/** Cursor of the first page. */
const FIRST = ''

/** Next cursor that the server sends with each page, by the cursor of that page. */
type NextCursors = Record<string, string | false>

test.each<[string, NextCursors]>([
  ['after the last page', {[FIRST]: 'a', a: false}],
  ['at an empty cursor', {[FIRST]: ''}],
  ['at a repeated cursor', {[FIRST]: 'a', a: 'a'}],
  ['when the cursors form a cycle', {[FIRST]: 'a', a: 'b', b: 'a'}],
])('stops %s', async (_case, nextCursors) => {
  const pages = await fetchPages({
    fetchPage: async cursor => ({cursor, next: nextCursors[cursor]}),
    getNextCursor: page => page.next,
  })
  expect(pages.map(page => page.cursor)).toEqual(Object.keys(nextCursors))
})

test('treats an undefined response as the end of the list', async () => {
  const fetchPage = async (cursor: string) => (cursor === FIRST ? 'page' : undefined)
  expect(await fetchPages({fetchPage, getNextCursor: () => 'a'})).toEqual(['page'])
})

test("stops at a repeated cursor that isn't a string", async () => {
  const fetchPage = vi.fn(async () => 'page')
  const getNextCursor = vi.fn().mockReturnValueOnce({position: 1}).mockReturnValueOnce({position: 1})
  await fetchPages({fetchPage, getNextCursor})
  expect(fetchPage).toHaveBeenCalledTimes(2)
})
