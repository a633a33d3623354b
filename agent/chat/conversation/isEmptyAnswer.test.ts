/*
 * Pins down which answers count as empty: those with no items, or with only blank ones and no
 * plan. The second table adds one thing at a time, such as a word, chips or a plan, to show that
 * it alone makes the answer worth showing.
 */
import {expect, test} from 'vitest'
import type {Answer, AnswerItem, TaskPlan} from './entries'
import {isEmptyAnswer} from './isEmptyAnswer'

/**
 * Has only whitespace, so the tests also cover trimming.
 */
const blankText: AnswerItem = {kind: 'markdown', content: ' \n'}
const plan: TaskPlan = {planId: 'P', tasks: [], taskIndex: 0, taskIdx: 0, hasNext: false, resolvedText: ''}

test.each<[string, AnswerItem[]]>([
  ['no items', []],
  ['only blank items', [blankText, {kind: 'html', html: '', host: ''}, {kind: 'unknown'}]],
])('an answer with %s is empty', (_case, items) => {
  expect(isEmptyAnswer({items})).toBe(true)
})

test.each<[string, Pick<Answer, 'items' | 'plan'>]>([
  ['words', {items: [blankText, {kind: 'text', content: 'Hi'}]}],
  ['HTML content', {items: [{kind: 'html', html: '<p>Hi</p>', host: ''}]}],
  ['a link', {items: [{kind: 'link', label: 'Open', variant: 'common'}]}],
  ['a blank text with chips', {items: [{...blankText, chips: [{answer: 'Yes'}]}]}],
  ['a blank text and a plan', {items: [blankText], plan}],
])("an answer with %s isn't empty", (_case, answer) => {
  expect(isEmptyAnswer(answer)).toBe(false)
})
