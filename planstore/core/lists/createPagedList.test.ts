import {expect, test, vi} from 'vitest'
import {createPagedList, type PageCursor} from './createPagedList'
import type {Page} from './fetchEnoughPages'

/** Simulates a server with three pages of one row each. The first page has the number 0. */
function simulateServer() {
  const pages = ['row 0', 'row 1', 'row 2']
  const requestedPages: number[] = []
  const failingPages = new Set<number>()
  const source = {
    async read({pages: page}: PageCursor): Promise<Page<string>> {
      requestedPages.push(page)
      if (failingPages.delete(page)) throw new Error('no response')
      return {items: pages.slice(page, page + 1), hasNext: page < pages.length - 1}
    },
  }
  return {source, requestedPages, failOnce: (page: number) => failingPages.add(page)}
}

const cachedPage = {items: ['cached row'], hasNext: true}

test('shows the cached rows until the first page has loaded', async () => {
  const {source} = simulateServer()
  const list = createPagedList(cachedPage)
  const reloading = list.reload(source)
  expect(list.getSnapshot()).toMatchObject({items: ['cached row'], busy: 'first', isLoaded: true})
  await reloading
  expect(list.getSnapshot()).toMatchObject({items: ['row 0'], busy: false})
})

test('requests the next page only once if the end is reached twice', async () => {
  const {source, requestedPages} = simulateServer()
  const list = createPagedList<string>()
  await list.reload(source)
  await Promise.all([list.more(source), list.more(source)])
  expect(list.getSnapshot().items).toEqual(['row 0', 'row 1'])
  expect(requestedPages).toEqual([0, 1])
})

test('requests the next page again if a reload interrupted it', async () => {
  const {source, requestedPages} = simulateServer()
  const list = createPagedList<string>()
  await list.reload(source)
  await Promise.all([list.more(source), list.reload(source)])
  expect(list.getSnapshot().items).toEqual(['row 0', 'row 1'])
  expect(requestedPages).toEqual([0, 1, 0, 1])
})

test('ignores a page that was requested before a reload and arrives after it', async () => {
  const {source} = simulateServer()
  const list = createPagedList<string>()
  await list.reload(source)
  let respondLate = (_page: Page<string>) => {}
  const slowSource = {read: () => new Promise<Page<string>>(resolve => (respondLate = resolve))}
  const loadingOldPage = list.more(slowSource)
  await list.reload(source)
  respondLate({items: ['outdated row'], hasNext: false})
  await loadingOldPage
  // After the reload, the list has requested the next page again, which brought row 1.
  expect(list.getSnapshot()).toMatchObject({items: ['row 0', 'row 1'], hasNext: true})
})

test('loads the next page after a reload only if it was requested meanwhile', async () => {
  const {source, requestedPages} = simulateServer()
  const list = createPagedList(cachedPage)
  await Promise.all([list.reload(source), list.more(source)])
  expect(requestedPages).toEqual([0, 1])
  // Nobody requests the next page during the second reload.
  await list.reload(source)
  expect(requestedPages).toEqual([0, 1, 0])
})

test("requests a failed first page again, as the second one wouldn't fit the cached rows", async () => {
  const {source, requestedPages, failOnce} = simulateServer()
  const list = createPagedList(cachedPage)
  failOnce(0)
  await list.reload(source)
  expect(list.getSnapshot()).toMatchObject({items: ['cached row'], failed: true})
  await list.more(source)
  expect(list.getSnapshot()).toMatchObject({items: ['row 0'], failed: false})
  expect(requestedPages).toEqual([0, 0])
})

test.each(['more', 'retry'] as const)('requests a failed later page again on `%s`', async action => {
  const {source, requestedPages, failOnce} = simulateServer()
  const list = createPagedList<string>()
  await list.reload(source)
  failOnce(1)
  await list.more(source)
  expect(list.getSnapshot()).toMatchObject({items: ['row 0'], hasNext: true, failed: true})
  await list[action](source)
  expect(list.getSnapshot()).toMatchObject({items: ['row 0', 'row 1'], failed: false})
  expect(requestedPages).toEqual([0, 1, 1])
})

test('requests a failed page only once if the user retries it at the end of the list', async () => {
  const {source, requestedPages, failOnce} = simulateServer()
  const list = createPagedList<string>()
  await list.reload(source)
  failOnce(1)
  await list.more(source)
  await Promise.all([list.more(source), list.retry(source)])
  expect(list.getSnapshot().items).toEqual(['row 0', 'row 1'])
  expect(requestedPages).toEqual([0, 1, 1])
})

test('caches the first page, but no later one', async () => {
  const writeCache = vi.fn()
  const source = {...simulateServer().source, writeCache}
  const list = createPagedList<string>()
  await list.reload(source)
  await list.more(source)
  expect(writeCache.mock.calls).toEqual([[{items: ['row 0'], hasNext: true}]])
})
