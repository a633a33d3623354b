import {expect, test} from 'vitest'
import {parsePersonalizedContent, parsePersonalizedValues} from './personalization'

const thing = (indexId: string, ...items: [string, unknown][]) => ({
  indexId,
  thingItems: [null, ...items.map(([thingType, content]) => ({thingType, content}))],
})

test('groups the values to display by protocol', () => {
  const answer = {
    list: [
      null,
      {
        displayProtocol: 'time',
        thingList: [
          thing('a', ['spec_serviceTime', '{"propValue":"2678400","multiple":12}']),
          thing('b', ['spec_serviceTime', '{"propValue":2678400}'], ['spec_serviceTime', 'no record']),
        ],
      },
      {displayProtocol: 'grade', thingList: [thing('c', ['spec_level', '{"propValue":"Plus"}'], ['spec_level', '{}'])]},
      {displayProtocol: 'title', thingList: [null, thing('d', ['text', 'Hello'], ['picture', ''])]},
      {thingList: [thing('e', ['text', 'nowhere'])]},
    ],
  }
  expect(parsePersonalizedValues(answer)).toEqual({
    time: [
      {value: 32_140_800, indexId: 'a'},
      {value: 2_678_400, indexId: 'b'},
    ],
    grade: [{value: 'Plus', indexId: 'c'}],
    title: [{value: 'Hello', indexId: 'd'}],
  })
})

test.each([undefined, null, 'text', {list: 'none'}])('returns nothing for %j', answer => {
  expect([parsePersonalizedValues(answer), parsePersonalizedContent(answer)]).toEqual([{}, []])
})
