/*
 * Feeds hand-built server responses through the parsers and compares the values that come out.
 * Cases about a single item go through `parseItem`, which wraps the item in a minimal response and
 * unwraps its values again. The other cases pass whole responses, to check grouping and tolerance
 * of malformed input.
 */
import {expect, test} from 'vitest'
import {MONTH, YEAR} from './goods/durations'
import {parsePersonalizedContent, parsePersonalizedValues} from './personalization'

const buildText = (content: string) => ({thingType: 'text', content})

test('groups values and their analytics IDs by protocol, which says what they are for', () => {
  const list = [
    {
      displayProtocol: 'title',
      thingList: [
        {indexId: 'title-1', thingItems: [buildText('Hello')]},
        {indexId: 'title-2', thingItems: [buildText('Welcome')]},
      ],
    },
    {displayProtocol: 'button', thingList: [{indexId: 'button-1', thingItems: [buildText('Buy')]}]},
  ]
  expect(parsePersonalizedValues({list})).toEqual({
    title: [
      {value: 'Hello', indexId: 'title-1'},
      {value: 'Welcome', indexId: 'title-2'},
    ],
    button: [{value: 'Buy', indexId: 'button-1'}],
  })
})

/** Returns the values of a response that contains only this item. */
function parseItem(item: {thingType: string; content: string}) {
  // The protocol is required here, because a group without one is skipped and the result would be
  // undefined for every item.
  const list = [{displayProtocol: 'title', thingList: [{thingItems: [item]}]}]
  return parsePersonalizedValues({list}).title?.map(({value}) => value)
}

// A duration is `multiple` times `propValue`, and both may be numeric strings. The last row
// therefore holds only if twelve times MONTH equals YEAR.
test.each([
  ['a grade', {thingType: 'spec_level', content: '{"propValue": "Plus"}', value: 'Plus'}],
  ['a duration', {thingType: 'spec_serviceTime', content: `{"propValue": ${MONTH}}`, value: MONTH}],
  [
    'a duration with a multiplier',
    {thingType: 'spec_serviceTime', content: `{"propValue": "${MONTH}", "multiple": 12}`, value: YEAR},
  ],
])('reads %s from its JSON', (_case, {thingType, content, value}) => {
  expect(parseItem({thingType, content})).toEqual([value])
})

test.each([
  ['an empty text', {thingType: 'text', content: ''}],
  ['a grade without a value', {thingType: 'spec_level', content: '{}'}],
  ['a duration that is not JSON', {thingType: 'spec_serviceTime', content: 'one year'}],
])('leaves out %s', (_case, item) => {
  // The protocol keeps its key even when no item yields a value, so the result is an empty list
  // and not undefined.
  expect(parseItem(item)).toEqual([])
})

test('leaves out a group without a protocol', () => {
  expect(parsePersonalizedValues({list: [{thingList: [{thingItems: [buildText('Hello')]}]}]})).toEqual({})
})

test('leaves out null at every level of a response', () => {
  const list = [null, {displayProtocol: 'title', thingList: [null, {thingItems: [null, buildText('Hello')]}]}]
  // `toEqual` ignores undefined properties, so the missing `indexId` needs no mention.
  expect(parsePersonalizedValues({list})).toEqual({title: [{value: 'Hello'}]})
})

test.each([undefined, null, 'text', {list: 'none'}])('finds no content in the malformed response %j', response => {
  expect(parsePersonalizedContent(response)).toEqual([])
  expect(parsePersonalizedValues(response)).toEqual({})
})
