import {expect, test} from 'vitest'
import {splitIntoColumns} from './splitIntoColumns'

test('adds each card to the shorter column, or to the left one if both are equal', () => {
  const tall = {width: 1, height: 1}
  const wide = {width: 2, height: 1}
  const products = [tall, wide, wide, tall].map((size, id) => ({...size, id}))
  expect(splitIntoColumns(products, 171).map(column => column.map(({id}) => id))).toEqual([
    [0, 3],
    [1, 2],
  ])
})
