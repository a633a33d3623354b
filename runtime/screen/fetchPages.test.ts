import {expect, test, vi} from 'vitest'
import {fetchPages} from './fetchPages'

interface Page {
  hasMore?: boolean
  next?: string
}

/** Cursor of the first page. */
const FIRST = ''

test.each<[string, {pages: Record<string, Page | undefined>; requested: string[]}]>([
  [
    'stops when there are no more pages',
    {pages: {[FIRST]: {hasMore: true, next: 'a'}, a: {hasMore: false, next: 'b'}}, requested: [FIRST, 'a']},
  ],
  ['stops at an empty cursor', {pages: {[FIRST]: {hasMore: true, next: ''}}, requested: [FIRST]}],
  [
    'stops at a repeated cursor',
    {pages: {[FIRST]: {hasMore: true, next: 'a'}, a: {hasMore: true, next: 'a'}}, requested: [FIRST, 'a']},
  ],
  [
    'stops when the cursors form a cycle',
    {
      pages: {[FIRST]: {hasMore: true, next: 'a'}, a: {hasMore: true, next: 'b'}, b: {hasMore: true, next: 'a'}},
      requested: [FIRST, 'a', 'b'],
    },
  ],
  ['treats an undefined response as the last page', {pages: {[FIRST]: undefined}, requested: [FIRST]}],
])('%s', async (_case, {pages, requested}) => {
  const fetchPage = vi.fn(async (cursor: string) => pages[cursor])
  const fetchedPages = await fetchPages({fetchPage, getNextCursor: page => page.hasMore && page.next})
  expect(fetchPage.mock.calls.flat()).toEqual(requested)
  expect(fetchedPages).toEqual(Object.values(pages).filter(page => page !== undefined))
})

test("stops at a repeated cursor that isn't a string", async () => {
  const fetchPage = vi.fn(async () => 'page')
  const getNextCursor = vi.fn().mockReturnValueOnce({position: 1}).mockReturnValueOnce({position: 1})
  await fetchPages({fetchPage, getNextCursor})
  expect(fetchPage).toHaveBeenCalledTimes(2)
})
