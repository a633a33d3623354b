import {expect, test} from 'vitest'
import {parseTaskPlan} from './parseTaskPlan'

const tasks = ['first', 'second', 'third'].map((resolvedText, at) => ({sequence: at + 1, resolvedText}))
/** Plan whose next task is the third. */
const taskList = {planId: 'P', tasks, taskIdx: 3, hasNext: true}

test.each([
  ['offers the next task', {currentTaskIndex: 2, taskList}, {hasNext: true, resolvedText: 'third'}],
  ['returns the index of the current task, whose number starts at 1', {currentTaskIndex: 2, taskList}, {taskIndex: 1}],
  [
    'uses the text of the current task if there is no next one',
    {currentTaskIndex: 2, taskList: {...taskList, hasNext: false}},
    {hasNext: false, resolvedText: 'second'},
  ],
  [
    'does not offer a next task that is missing from the list',
    {currentTaskIndex: 2, taskList: {...taskList, taskIdx: 4}},
    {hasNext: false, resolvedText: 'second'},
  ],
])('%s', (_case, plan, expected) => expect(parseTaskPlan(plan)).toMatchObject(expected))

test.each([
  ['a plan without a current task', {currentTaskIndex: 0, taskList}],
  ['a plan with an unknown current task', {currentTaskIndex: 7, taskList}],
  ['a plan without tasks', {currentTaskIndex: 2}],
])('returns undefined for %s', (_case, plan) => expect(parseTaskPlan(plan)).toBeUndefined())
