import {expect, test} from 'vitest'
import {fetchEnoughPages} from './fetchEnoughPages'

const LOST = 'lost'

/** Returns a function that reads pages with the given numbers of rows. A lost page rejects. */
const createReader = (rowCounts: (number | typeof LOST)[]) => async (page: number) => {
  const rowCount = rowCounts[page] ?? 0
  if (rowCount === LOST) throw new Error('no response')
  return {items: Array(rowCount).fill(`row of page ${page}`), hasNext: page < rowCounts.length - 1}
}

test.each([
  [
    'stops when there are enough rows',
    {rowCounts: [5, 5, 5], options: {minRows: 10}, expected: {rowCount: 10, hasNext: true, pages: 2}},
  ],
  [
    'stops when there is no further page',
    {rowCounts: [5, 5], options: {minRows: 20}, expected: {rowCount: 10, hasNext: false, pages: 2}},
  ],
  [
    'returns the rows loaded so far when a page fails',
    {rowCounts: [5, LOST, 5], options: {minRows: 20}, expected: {rowCount: 5, hasNext: true, pages: 1}},
  ],
  [
    'stops after 21 pages if there is always another one',
    {rowCounts: Array(50).fill(0), options: {minRows: 1}, expected: {rowCount: 0, hasNext: true, pages: 21}},
  ],
  [
    'loads one page even if no rows are needed',
    {rowCounts: [5, 5], options: {minRows: 0}, expected: {rowCount: 5, hasNext: true, pages: 1}},
  ],
  [
    'starts at the given page, and loads all others by default',
    {rowCounts: [5, 6, 7], options: {from: 1}, expected: {rowCount: 13, hasNext: false, pages: 2}},
  ],
] satisfies [string, {rowCounts: (number | typeof LOST)[]; options: object; expected: object}][])(
  '%s',
  async (_case, {rowCounts, options, expected}) => {
    const {items, hasNext, pages} = await fetchEnoughPages(createReader(rowCounts), options)
    expect({rowCount: items.length, hasNext, pages}).toEqual(expected)
  },
)

test('rejects if the first page fails', async () => {
  await expect(fetchEnoughPages(createReader([LOST, 5]))).rejects.toThrow('no response')
})
