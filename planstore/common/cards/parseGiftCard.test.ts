import {expect, test} from 'vitest'
import {parseGiftCard} from './parseGiftCard'

test.each([
  ['a number sent as a string', {attribute: {key: 'serviceTime', value: '2678400'}, field: {serviceTime: 2678400}}],
  ['a value that should be a number, but is not', {attribute: {key: 'isNewCard', value: 'x'}, field: {isNewCard: 'x'}}],
  [
    'benefits sent as JSON, one of them null',
    {attribute: {key: 'attrList', value: '[{"rightsType": "[1]"}, null]'}, field: {attrList: [{rightsType: [1]}]}},
  ],
])('parses %s', (_case, {attribute, field}) => {
  expect(parseGiftCard({attributes: [null, attribute]})).toMatchObject(field)
})

test('marks a card that pays for an offer as a point card', () => {
  expect(parseGiftCard({goodsId: 7})).toMatchObject({goodsId: 7, isGoodsPointCard: true})
  expect(parseGiftCard({})).toMatchObject({isGoodsPointCard: false})
})
