import {expect, test} from 'vitest'
import type {Answer, AnswerItem} from './entries'
import {isEmptyAnswer} from './isEmptyAnswer'

const blank: AnswerItem = {kind: 'markdown', content: ' \n'}
const plan = {planId: 'P'} as Answer['plan']

test.each<[string, Partial<Answer>, boolean]>([
  ['no items', {}, true],
  ['only blank items', {items: [blank, {kind: 'html', html: '', host: ''}, {kind: 'unknown'}]}, true],
  ['words', {items: [blank, {kind: 'text', content: 'Hi'}]}, false],
  ['HTML content', {items: [{kind: 'html', html: '<p>Hi</p>', host: ''}]}, false],
  ['a link', {items: [{kind: 'link', label: 'Open', variant: 'common'}]}, false],
  ['a blank text with chips', {items: [{...blank, chips: [{answer: 'Yes'}]}]}, false],
  ['a blank text and a plan', {items: [blank], plan}, false],
])('an answer with %s is empty: %s', (_case, answer, isEmpty) => {
  expect(isEmptyAnswer({items: [], ...answer})).toBe(isEmpty)
})
