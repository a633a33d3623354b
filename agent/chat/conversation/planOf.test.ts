import {expect, test} from 'vitest'
import {planOf} from './planOf'

const tasks = ['X', 'Y', 'Z'].map((resolvedText, at) => ({sequence: at + 1, resolvedText}))
const taskList = {planId: 'P', tasks, taskIdx: 3, hasNext: true}

test.each([
  ['the next task is offered', {currentTaskIndex: 2, taskList}, {taskIndex: 1, hasNext: true, resolvedText: 'Z'}],
  [
    'the last task provides its own text',
    {currentTaskIndex: 2, taskList: {...taskList, hasNext: false}},
    {hasNext: false, resolvedText: 'Y'},
  ],
  [
    'a next task that is not in the list cannot be offered',
    {currentTaskIndex: 2, taskList: {...taskList, taskIdx: 4}},
    {hasNext: false, resolvedText: 'Y'},
  ],
])('%s', (_case, plan, expected) => expect(planOf(plan)).toMatchObject(expected))

test.each([
  ['a plan without a current task', {currentTaskIndex: 0, taskList}],
  ['a plan with an unknown current task', {currentTaskIndex: 7, taskList}],
  ['a plan without tasks', {currentTaskIndex: 2}],
])('returns undefined for %s', (_case, plan) => expect(planOf(plan)).toBeUndefined())
