import {expect, test} from 'vitest'
import {parsePromotionPage} from './parsePromotionPage'

const buildText = (html: string, weight?: number | string) => ({
  modeType: 'modeTxt',
  weight,
  items: [{itemType: 'modeTxtValue', itemValue: html}],
})

test('sorts the blocks by descending weight', () => {
  const modeItemList = [buildText('Second', 10), buildText('Last'), buildText('First', '30')]
  expect(parsePromotionPage({modeItemList})).toMatchObject({
    blocks: [{html: 'First'}, {html: 'Second'}, {html: 'Last'}],
  })
})

test('drops invalid blocks and those of an unknown type', () => {
  const unknownBlock = {...buildText('A game'), modeType: 'modeGame'}
  const modeItemList = [null, 7, unknownBlock, buildText('Welcome')]
  expect(parsePromotionPage({modeItemList})).toMatchObject({blocks: [{type: 'text', html: 'Welcome'}]})
})

test('parses a block with an invalid list of plans as one without plans', () => {
  const modeItemList = [{modeType: 'modeGoods', items: 'none'}]
  expect(parsePromotionPage({modeItemList})).toMatchObject({blocks: [{type: 'goods', goods: []}]})
})

test('uses only the first of several titles, even if it has no text', () => {
  const items = [{itemType: 'activeTitle'}, {itemType: 'activeTitle', itemValue: 'Second title'}]
  const modeItemList = [{modeType: 'modeActivityAttributes', items}]
  expect(parsePromotionPage({modeItemList})).toMatchObject({title: ''})
})
