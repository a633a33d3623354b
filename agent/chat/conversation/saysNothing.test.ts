import {expect, test} from 'vitest'
import type {Answer, Item} from './entries'
import {saysNothing} from './saysNothing'

const blank: Item = {kind: 'markdown', content: ' \n'}
const plan = {planId: 'P'} as Answer['plan']

test.each<[string, Partial<Answer>, boolean]>([
  ['no parts', {}, true],
  ['blank parts alone', {items: [blank, {kind: 'html', html: '', host: ''}, {kind: 'unknown'}]}, true],
  ['words', {items: [blank, {kind: 'text', content: 'Hi'}]}, false],
  ['a web page', {items: [{kind: 'html', html: '<p>Hi</p>', host: ''}]}, false],
  ['a link', {items: [{kind: 'link', label: 'Open', look: 'common'}]}, false],
  ['no words but suggestions', {items: [{...blank, chips: [{answer: 'Yes'}]}]}, false],
  ['a plan to go on with', {items: [blank], plan}, false],
])('an answer with %s says nothing: %s', (_case, answer, isEmpty) => {
  expect(saysNothing({items: [], ...answer})).toBe(isEmpty)
})
