import {expect, test} from 'vitest'
import {parseGiftCard} from './parseGiftCard'

test.each([
  ['parses a number', {attribute: {key: 'serviceTime', value: '3600'}, field: {serviceTime: 3600}}],
  ["keeps a string that isn't a number", {attribute: {key: 'isNewCard', value: 'x'}, field: {isNewCard: 'x'}}],
  [
    'parses benefits sent as JSON, skipping null',
    {attribute: {key: 'attrList', value: '[{"rightsType": "[1]"}, null]'}, field: {attrList: [{rightsType: [1]}]}},
  ],
])('%s', (_case, {attribute, field}) => {
  expect(parseGiftCard({attributes: [null, attribute]})).toMatchObject(field)
})

test('marks a card that pays for an offer as a point card', () => {
  expect(parseGiftCard({goodsId: 7})).toMatchObject({goodsId: 7, isGoodsPointCard: true})
  expect(parseGiftCard({})).toMatchObject({isGoodsPointCard: false})
})
